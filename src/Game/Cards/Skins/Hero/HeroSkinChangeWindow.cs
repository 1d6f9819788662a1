/*
 * Looks up the player's own hero by the message's "heroId" and hands the card to the presenter.
 */
namespace Quillfen.Game.Character.Detail.HeroSkin;

public sealed class HeroSkinChangeWindow : WindowBase
{
    [Fill] public HeroSkinChangePresenter CharacterPresenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) =>
        CharacterPresenter.Initialization(OwnCards.Hero(message.Read<int>("heroId")));
}
