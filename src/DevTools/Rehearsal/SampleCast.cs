namespace Quillfen.DevTools;

/// <summary>
/// Heroes and sidekicks as the server would send them into a battle, made from the master tables alone. Everybody has
/// the rank that the level asks for, and the relation to a sidekick grows with the level.
/// </summary>
public static class SampleCast
{
    public const int LastLevel = 60;

    private const int LevelsARank = 10;

    /// <summary>A hero with a sidekick, wearing that sidekick's equipment skill.</summary>
    public static UserBattleHero CreatePair(int heroStockId, int sidekickStockId, int level)
    {
        var sidekick = GetSidekicks(level).Single(card => card.StockId == sidekickStockId);
        var hero = GetHero(heroStockId, level);
        return CreateHero(hero, level, CreateSidekick(sidekick, level), [GetEquipmentSkillId(sidekick)]);
    }

    public static CardMaster GetHero(int stockId, int level) => GetHeroes(level).Single(card => card.StockId == stockId);

    /// <summary>One card of every hero who can reach the level.</summary>
    public static CardMaster[] GetHeroes(int level) =>
    [
        .. CardMaster.GetAllValues().Where(card => card.Rarity * LevelsARank >= level)
            .GroupBy(card => card.StockId).Select(ranks => ranks.MinBy(card => card.Rarity)!),
    ];

    /// <summary>One card of every sidekick.</summary>
    public static SidekickMaster[] GetSidekicks(int level)
    {
        var zone = Math.Clamp(level / LevelsARank, 1, SidekickMaster.MaxLevelZone);
        return [.. SidekickMaster.GetAllValues().Where(card => card.LevelZone == zone)];
    }

    public static int GetEquipmentSkillId(SidekickMaster card) => card.EquipmentSkillIds![card.LevelZone - 1];

    /// <summary>The hero has the skills that its card begins with.</summary>
    public static UserBattleHero CreateHero(
        CardMaster card, int level, UserBattleSidekick? sidekick = null, List<int>? equipmentSkillIds = null)
    {
        var hero = new UserBattleHero
        {
            CardId = card.CardId,
            Name = card.Name,
            CharacterId = card.CharacterId,
            StockId = card.StockId,
            Level = level,
            Element = card.Element,
            Rarity = card.Rarity,
            ResourceName = card.ResourceName,
            Role = card.Role,
            AffiliationOffice = card.AffiliationOffice,
            Parameter = card.GetParameterByLevel(level)!,
            SkillIds = GetFirstSkills(card.SkillProvider.ActiveSkills),
            PassiveSkillIds = GetFirstSkills(card.SkillProvider.PassiveSkills),
            Sidekick = sidekick,
            EquipmentSkillIds = equipmentSkillIds,
        };
        hero.NowHp = hero.HP;
        return hero;
    }

    public static UserBattleSidekick CreateSidekick(SidekickMaster card, int level) => new()
    {
        CardId = card.CardId,
        CharacterId = card.CharacterId,
        StockId = card.StockId,
        Name = card.Name,
        ResourceName = card.ResourceName,
        Element = card.Element,
        Level = level,
        Parameter = card.GetParameterByLevel(level)!,
        SkillIds = card.SkillIds,
    };

    // Cards list their skills once more for each upgrade.
    private static List<int> GetFirstSkills(List<CardSkillProvider.SkillEntry> skills) =>
        [.. skills.Where(skill => skill.SkillUpgrade == 0).Select(skill => skill.SkillId)];
}
