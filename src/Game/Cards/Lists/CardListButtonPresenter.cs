/*
 * Each tap publishes a request to open the hero or sidekick list, with the scene name read at the
 * moment of the tap rather than at creation.
 */
namespace Quillfen.Game.CardSelect;

/// <summary>The two buttons that open the card lists.</summary>
public sealed class CardListButtonPresenter : Component
{
    [Fill] public Button HeroListButton { get; set; } = null!;
    [Fill] public Button SidekickListButton { get; set; } = null!;

    protected override void OnCreated()
    {
        HeroListButton.OnTap(this, () => WindowMessage.CreateHeroListWindowMessage(SceneName).Publish());
        SidekickListButton.OnTap(this, () => WindowMessage.CreateSidekickListWindowMessage(SceneName).Publish());
    }
}
