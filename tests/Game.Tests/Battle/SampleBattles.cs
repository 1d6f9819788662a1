using Quillfen.Packing.Tables;

namespace Quillfen.Tests.Battle;

/// <summary>Battles of the sample game: four of its heroes against four of its opponents, drawn with a seed.</summary>
public sealed class SampleBattles
{
    private const int Side = 4;
    private const int Level = 40;

    private readonly List<CardMaster> _heroes;
    private readonly List<JToken> _opponents;

    /// <summary>Loads the game's master tables.</summary>
    public SampleBattles(GameData data)
    {
        foreach (var (name, table) in data.Tables)
        {
            MasterDataLoader.DeployMasterData(name, table.ToString(Formatting.None));
        }

        _heroes = [.. CardMaster.GetAllValues().Where(card => card.GetParameterByLevel(Level) != null)];
        _opponents = [.. data.Server["quests"].SelectTokens("$..enemies[*]").Where(enemy => !(bool)enemy["isBoss"]!)];
    }

    public BattleQuestEvent Create(int seed)
    {
        var random = new Random(seed);
        return new BattleQuestEvent
        {
            EventId = seed,
            Team = new UserBattleTeam
            {
                Member = [.. random.GetItems(_heroes.ToArray(), Side).Select(card => CreateHero(card, Level))],
            },
            Enemies = [.. random.GetItems(_opponents.ToArray(), Side).Select(enemy => CreateEnemy(enemy, random))],
        };
    }

    /// <summary>The hero of a card at a level, alone and with the skills that the card begins with.</summary>
    public static UserBattleHero CreateHero(CardMaster card, int level)
    {
        var parameter = card.GetParameterByLevel(level)!;
        return new UserBattleHero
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
            Parameter = parameter,
            NowHp = parameter.HP,
            SkillIds = GetFirstSkills(card.SkillProvider.ActiveSkills),
            PassiveSkillIds = GetFirstSkills(card.SkillProvider.PassiveSkills),
        };
    }

    // Cards list their skills once more for each upgrade.
    private static List<int> GetFirstSkills(List<CardSkillProvider.SkillEntry> skills) =>
        [.. skills.Where(skill => skill.SkillUpgrade == 0).Select(skill => skill.SkillId)];

    // Opponents of all levels are made as strong as the heroes.
    private static UserBattleHero CreateEnemy(JToken json, Random random)
    {
        var enemy = DataJson.Read<UserBattleHero>(json.ToString(Formatting.None));
        enemy.Parameter.HP = enemy.NowHp = random.Next(3000, 6000);
        enemy.Parameter.Attack = random.Next(300, 600);
        return enemy;
    }
}
