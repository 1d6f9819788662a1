namespace Quillfen.Game.Adv;

/// <summary>Shows the title cards that a scenario asks for.</summary>
public sealed class AdvTitlePresenter : Component
{
    [Fill] public AdvTitleImageView TitleImageView { get; set; } = null!;

    protected override void OnStarted() => Messenger.Receive<VellumOpenTitleMessage>().Subscribe(card =>
        TitleImageView.Draw(card.TitleTextKey, card.ChapterTitleTextKey, card.LogoAddress, card.BackGroundAddress).Forget()).AddTo(this);
}
