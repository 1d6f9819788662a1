/*
 * Ties one HeroSkinSelectModel to the picture, the figure toggle and the column of skin buttons. A
 * tap only changes the model; its Choice then redraws what depends on it, and CloseWindow sends
 * the model's last state if anything was changed. Initialization creates the model, so it has to
 * run before any handler.
 */
namespace Quillfen.Game.Character.Detail.HeroSkin;

/// <summary>Previews a hero's figures and skins, and saves the choice on closing.</summary>
public sealed class HeroSkinChangePresenter : Component
{
    private HeroSkinSelectModel _model = null!;

    [Fill] public CharacterDicingImage Image { get; set; } = null!;
    [Fill] public VisualToggleButton VisualTypeChangeButton { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;
    [Fill] public HeroSkinChangeButtonPresenter ButtonPresenter { get; set; } = null!;

    public Task Initialization(UserHeroCard card)
    {
        _model = new HeroSkinSelectModel(card);
        // Must come before the subscription to Choice, which calls ChangeToggle at once and needs
        // the stock id and still flag stored here.
        VisualTypeChangeButton.InitButton(card.HasStill(), card.StockId);
        ButtonPresenter.Initialization(_model);
        _model.Choice.Subscribe(choice => VisualTypeChangeButton.ChangeToggle(choice.VisualType)).AddTo(this);
        // Skips the value emitted on subscribing: the DrawFigure returned below draws that one,
        // and the caller can await it.
        _model.Choice.Skip(1).Subscribe(_ => DrawFigure().Forget()).AddTo(this);
        VisualTypeChangeButton.Button.OnTap(this, ChangeVisualType);
        CloseButton.OnTap(this, CloseWindow);
        return DrawFigure();
    }

    private Task DrawFigure() => Image.ShowFigure(_model.Hero.GetFigureFilename(_model.NowSelectVisualType, _model.NowSelectSkinId));

    private void ChangeVisualType() =>
        _model.SetNowSelectVisualType(_model.NowSelectVisualType == VisualType.Stand ? VisualType.Still : VisualType.Stand);

    // A save that is given up still closes the window.
    private async Task CloseWindow()
    {
        if (_model.NeedSave)
        {
            await CardAPIConnector.ChangeHeroVisualType(_model.Hero.CardId, _model.NowSelectVisualType, _model.NowSelectSkinId)
                .WasGivenUp().EndWith(this);
        }

        WindowMessage.CreateDestroyWindowMessage(SceneName).PublishFrom(this);
    }
}
