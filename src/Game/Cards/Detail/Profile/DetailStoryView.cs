/*
 * Picks the text key for a character's story and shows the text found under it. Each DrawStory
 * asks OverrideKey first and otherwise builds the key from the card's resource name.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>One story of a character under its title. An override of the profile replaces the usual text.</summary>
public sealed class DetailStoryView : Component
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Story { get; set; } = null!;

    /// <summary>
    /// With the resource name "abc" and no override, the still story reads DETAIL_abc_h02 and the
    /// usual one DETAIL_abc_h01.
    /// </summary>
    public void DrawStory(UserHeroCard card, bool isStillStory)
    {
        var (title, item, ending) = isStillStory
            ? ("UI_PERSONAL_DATA_02", CardProfileItem.PersonalData02, "h02")
            : ("UI_PERSONAL_DATA_01", CardProfileItem.PersonalData01, "h01");
        Title.Value = GameText.Get(title);
        Draw(OverrideKey(card.StockId, CardType.Hero, item) ?? $"DETAIL_{card.ResourceName}_{ending}");
    }

    public void DrawStory(UserSidekickCard card)
    {
        Title.Value = GameText.Get("UI_SIDE_STORY");
        Draw(OverrideKey(card.StockId, CardType.Sidekick, CardProfileItem.SideStory) ?? $"DETAIL_{card.ResourceName}_s01");
    }

    public void Draw(string key) => Story.Value = GameText.Get(key);

    /// <summary>
    /// An empty key counts as no override; without this the ?? in the callers would accept it.
    /// </summary>
    private static string? OverrideKey(int stockId, CardType type, CardProfileItem item) =>
        CardProfileOverrideMaster.GetOverrideTextKey(stockId, type, item) is { Length: > 0 } key ? key : null;
}
