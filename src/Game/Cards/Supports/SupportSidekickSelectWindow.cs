/*
 * Lists the sidekicks that can join the hero named in the message, and answers a pick with a close
 * message that carries the sidekick's id and the slot's element. A second callback opens a
 * sidekick's details. Both callbacks run after Initialization has ended, so the hero and the
 * element are kept in properties for them.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Powerup;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Support;

/// <summary>Picks the sidekick of a support slot, or takes it away.</summary>
public sealed class SupportSidekickSelectWindow : WindowBase
{
    [Fill] public SidekickLoveindexSelector Selector { get; set; } = null!;

    public int HeroCardId { get; private set; }

    public Element SupportElement { get; private set; }

    public override void Initialization(WindowMessage message)
    {
        (HeroCardId, SupportElement) = (message.Read<int>("heroId"), message.Read<Element>("supportElement"));
        Selector.OpenSidekickLoveindexSelector(
            new SidekickSelectFilter(HeroCardId), HeroCardId, isRemoval: true, EventMaster.GetInSessionQuestBonuses(), null);
        Selector.OnCard(OnClickSidekickAction, OpenSidekickDetailWindow);
        // OnEnableAction publishes the counterpart with true, before it redraws the list.
        Messenger.Publish(new BaseBackGroundMessage(false));
    }

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        Selector.RedrawSidekickCardSelector(message);
    }

    private void OnClickSidekickAction(int cardId) =>
        WindowMessage.CreateSupportHelpSelectCloseMessage(SceneName, cardId, isHero: false, SupportElement).Publish();

    /// <summary>
    /// The favorability belongs to the pair of HeroCardId and this sidekick, so it differs from
    /// hero to hero.
    /// </summary>
    private void OpenSidekickDetailWindow(int cardId) => WindowMessage.CreateSidekickDetailWindow(
        SceneName, cardId, UserFavorability.GetFavorabilityFromCardId(HeroCardId, cardId)).PublishWithOverlay();

    /// <summary>Hides the sidekick who is the hero's own character.</summary>
    private sealed class SidekickSelectFilter(int heroId) : SelectorFilter(FilterKind.DefaultSidekickFilter)
    {
        private readonly int? _heroCharacterId = CardMaster.Find(heroId)?.CharacterId;

        /// <summary>
        /// An id without a sidekick record stays in the list, since the pattern fails before the
        /// characters are compared.
        /// </summary>
        protected override bool Hides(int id) => SidekickMaster.Find(id) is { } sidekick && sidekick.CharacterId == _heroCharacterId;
    }
}
