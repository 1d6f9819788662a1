/*
 * Lets the player move and zoom a hero's figure or its battle model, one at a time. Initialization
 * starts loading both side by side, and ChangeMode points the shared drag and pinch handlers at
 * one of them. Reset puts both back, whichever the gestures act on.
 */
using Quillfen.Game.Spine;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>What the gestures of the hero's watch window act on.</summary>
public enum WatchMode
{
    None = 0,
    Image = 1,
    Spine = 2,
}

/// <summary>A hero's figure or its battle model; each keeps its own place and zoom.</summary>
public sealed class WatchCharacterPresenter : WatchPresenterBase
{
    [Fill] public SimpleSpineView SpineView { get; set; } = null!;
    [Fill] public DragObject SpineDrag { get; set; } = null!;
    [Fill] public PinchObject SpinePinch { get; set; } = null!;
    [Fill] public HeroFigureButtonCategoryPresenter FigureCategory { get; set; } = null!;
    [Fill] public BattleButtonCategoryPresenter BattleCategory { get; set; } = null!;

    public Task Initialization(UserHeroCard card)
    {
        VoiceView.SetCharacter(card);
        FigureCategory.Initialization(card);
        return Task.WhenAll(Image.ShowFigure(card.GetFigureFilename()), LoadModel(card).IgnoreMissing());
    }

    /// <summary>
    /// None matches no case, so the gestures keep their present target.
    /// </summary>
    public void ChangeMode(WatchMode mode)
    {
        switch (mode)
        {
            case WatchMode.Image:
                AimGestures(ImageDrag, ImagePinch);
                break;
            case WatchMode.Spine:
                AimGestures(SpineDrag, SpinePinch);
                break;
        }
    }

    public override void Reset()
    {
        base.Reset();
        SpineDrag.Reset();
        SpinePinch.Reset();
    }

    private async Task LoadModel(UserHeroCard card)
    {
        // The battle folder needs the finished model, so it is set up only after the await.
        BattleCategory.Initialization(await SpineView.CreateSpine(card.CardId), card);
        // Reached only when the model has loaded; if loading throws, the button keeps its earlier
        // state.
        FigureCategory.BattleCategoryButton.Interactable = true;
    }
}
