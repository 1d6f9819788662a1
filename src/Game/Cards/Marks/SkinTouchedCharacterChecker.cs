using System.Globalization;

namespace Quillfen.Game.Character;

/// <summary>The skin groups of one figure of a character that the player has touched. The default group is never new.</summary>
public sealed class SkinTouchedCharacterChecker(int stockId, VisualType visualType, CardType cardType)
    : SeenList(string.Create(CultureInfo.InvariantCulture, $"Skin_{stockId}{cardType}{visualType}"))
{
    private const int DefaultGroup = 0;

    /// <summary>One checker for each figure that the hero has.</summary>
    public static IEnumerable<SkinTouchedCharacterChecker> Of(UserHeroCard hero)
    {
        yield return new(hero.StockId, VisualType.Stand, CardType.Hero);
        if (hero.HasStill())
        {
            yield return new(hero.StockId, VisualType.Still, CardType.Hero);
        }
    }

    /// <summary>A sidekick's marks are those of its standing figure, whichever is shown.</summary>
    public static SkinTouchedCharacterChecker OfSidekick(int stockId) => new(stockId, VisualType.Stand, CardType.Sidekick);

    public void Add(int groupId)
    {
        if (groupId != DefaultGroup)
        {
            Ids.Add(groupId);
        }
    }

    public bool IsNotTouched(int groupId) => groupId != DefaultGroup && !Ids.Contains(groupId);

    public bool ExistNotTouchedSkinGroup() => GetCardOwnGroupId().Exists(IsNotTouched);

    public List<int> GetCardOwnGroupId() =>
    [
        .. CardSkinMaster.Find(stockId)
            .Where(skin => skin.CardType == cardType && skin.VisualType == visualType).Select(skin => skin.GroupId).Distinct(),
    ];
}
