namespace Quillfen.Game.Character.Detail;

/// <summary>Lets the player choose a sidekick's skin, and saves another one on closing.</summary>
public sealed class SidekickSkinChangeWindow : WindowBase
{
    [Fill] public SidekickSkinChangePresenter CharacterPresenter { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message)
    {
        var sidekick = OwnCards.Sidekick(message.Read<int>("sidekickId"));
        CloseButton.OnTap(this, () => CloseWindow(sidekick));
        return CharacterPresenter.Initialization(sidekick);
    }

    // A save that is given up still closes the window.
    private async Task CloseWindow(UserSidekickCard sidekick)
    {
        if (CharacterPresenter.NowSkinId != sidekick.SkinId)
        {
            using var overlay = LoadingOverlay.Raise();
            await CardAPIConnector.ChangeSidekickVisualType(sidekick.CardId, VisualType.Stand, CharacterPresenter.NowSkinId)
                .WasGivenUp().EndWith(this);
        }

        Close();
    }
}
