/*
 * Keeps the hero's id from the message and uses it for the filter, the selector, the sort and the
 * relation shown in a sidekick's detail. A pick is published as a closing message that carries the
 * card id, so the window that asked can take it over.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Powerup;

/// <summary>Chooses the sidekick of a relation raise; each is listed with its relation to the hero.</summary>
public sealed class LoveIndexSidekickSelectWindow : PowerUpSidekickSelectWindowBase
{
    public int HeroId { get; private set; }

    public override void Initialization(WindowMessage message)
    {
        // Set before the base runs, since the overrides below read it.
        HeroId = message.Read<int>("heroId");
        base.Initialization(message);
    }

    protected override void OpenCardSelector() => ((SidekickLoveindexSelector)Selector).OpenSidekickLoveindexSelector(
        new SidekickLoveIndexFilter(HeroId), HeroId, isRemoval: false, EventMaster.GetInSessionQuestBonuses(), null);

    protected override void SelectCardAct(int cardId) =>
        WindowMessage.CreateLoveIndexSidekickSelectCloseMessage(SceneName, cardId).Publish();

    protected override void OpenDetail(int cardId) => WindowMessage.CreateSidekickDetailWindow(
        SceneName, cardId, UserFavorability.GetFavorabilityFromCardId(HeroId, cardId)).PublishWithOverlay();

    protected override ISelectorSort? CreateSort(int sortType) => SidekickSortFactory.CreateSort(sortType, HeroId);

    /// <summary>Hides the sidekick who is the hero's own character.</summary>
    public sealed class SidekickLoveIndexFilter(int heroId) : SelectorFilter(FilterKind.DefaultLoveIndexSidekickFilter)
    {
        /// <summary>
        /// Null when the hero's card is not found; no sidekick then matches it, and the filter
        /// hides none.
        /// </summary>
        public int? HeroCharacterId { get; } = CardMaster.Find(heroId)?.CharacterId;

        protected override bool Hides(int id) => SidekickMaster.Find(id) is { } sidekick && sidekick.CharacterId == HeroCharacterId;
    }
}
