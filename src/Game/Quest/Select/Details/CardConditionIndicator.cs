/*
 * Fills a heading, a single cleared mark and a row of icons from what the caller has already
 * worked out; nothing is checked here.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect.Condition;

/// <summary>The cards that one kind of condition names, with one mark for the whole group.</summary>
public sealed class CardConditionIndicator : Component
{
    [Fill] public Text Heading { get; set; } = null!;
    [Fill] public Template HeroIcon { get; set; } = null!;
    [Fill] public Template SidekickIcon { get; set; } = null!;
    [Fill] public SceneObject CharacterIconArea { get; set; } = null!;
    [Fill] public SceneObject ClearedImage { get; set; } = null!;

    public void Draw(string titleKey, IEnumerable<ICard> cards, bool isMet)
    {
        Heading.Key = titleKey;
        ClearedImage.ActiveSelf = isMet;
        foreach (var card in cards)
        {
            // Only a sidekick takes the sidekick template; every other kind of card is drawn as a
            // hero.
            var icon = (card is SidekickMaster ? SidekickIcon : HeroIcon).Create<IconObject>(CharacterIconArea);
            icon.CreateIcon(card.CardId);
            // An icon without a hint sender is still drawn, just without a hint.
            icon.Object.Get<CharacterIconHintSender>()?.Initialization(card);
        }
    }
}
