using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Support;

/// <summary>Reports taps on a card of a support banner in place of its icon, which doesn't know the slot.</summary>
public sealed class PlayerSupportIconSelectMessenger : Component
{
    [Fill] public CardIconObject Icon { get; set; } = null!;

    public Element SupportElement { get; private set; }

    public void Initialization(Element supportElement) => SupportElement = supportElement;

    protected override void OnStarted()
    {
        Icon.IsSupport = true;
        Icon.Button.OnLongPress(() => Tell(longTap: false), () => Tell(longTap: true));
    }

    private void Tell(bool longTap)
    {
        var (type, id) = Icon is HeroIconObject hero
            ? (IconType.Hero, hero.CardId) : (IconType.Sidekick, ((SidekickIconObject)Icon).SidekickId);
        if (!longTap || id != 0)
        {
            Messenger.Publish(new PlayerSupportIconSelectMessage(id, type, longTap, SupportElement));
        }
    }
}
