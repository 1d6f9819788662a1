/*
 * Lists the heroes that fit a support slot and answers a pick with a close message that carries
 * the card's id and the slot's element. Initialization reads the keys id, sidekickId and
 * supportElement, which CreateSupportHeroSelectWindow writes, so a key has to change on both
 * sides.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Support;

/// <summary>Picks the hero of a support slot.</summary>
public sealed class SupportHelpHeroSelectWindow : WindowBase
{
    [Fill] public HeroCardSelector Selector { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var element = message.Read<Element>("supportElement");
        var filter = new HeroSelectFilter(message.Read<int>("id"), message.Read<int>("sidekickId"), element);
        Selector.OpenHeroSelector(new() { [filter.FilterKind] = filter }, EventMaster.GetInSessionQuestBonuses(), null);
        Selector.OnCard(id => WindowMessage.CreateSupportHelpSelectCloseMessage(SceneName, id, isHero: true, element).Publish());
    }

    public override void OnEnableAction(WindowMessage message) => Selector.RedrawHeroCardSelector(message);

    /// <summary>Hides the slot's hero, the character of its sidekick, and heroes of another element than the slot's.</summary>
    private sealed class HeroSelectFilter(int cardId, int sidekickId, Element element) : SelectorFilter(FilterKind.DefaultHeroFilter)
    {
        /// <summary>
        /// Looked up once, not for each hero in the list. It is null when the sidekick isn't found.
        /// </summary>
        private readonly int? _sidekickCharacterId = SidekickMaster.Find(sidekickId)?.CharacterId;

        /// <summary>
        /// A slot of Element.None skips the last test, so its list isn't narrowed by element.
        /// </summary>
        protected override bool Hides(UserHeroCard hero) =>
            hero.CardId == cardId || hero.CharacterId == _sidekickCharacterId || (element != Element.None && hero.Element != element);
    }
}
