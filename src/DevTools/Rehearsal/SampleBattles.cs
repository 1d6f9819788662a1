using Quillfen.Game.Battle;
using Quillfen.Packing.Tables;

namespace Quillfen.DevTools;

/// <summary>The battles of the sample game's quests, without a server or an account.</summary>
public sealed class SampleBattles
{
    private const int FullTeam = BattleEntity.SUB_MEMBER_POSITION + 1;

    // Sides that heal more than they take would fight for ever.
    private const int LastTurn = 30;

    private readonly (int QuestId, JObject Event)[] _battles;

    /// <summary>Loads the game's master tables.</summary>
    public SampleBattles(GameData data)
    {
        foreach (var (name, table) in data.Tables)
        {
            MasterDataLoader.DeployMasterData(name, table.ToString(Formatting.None));
        }

        _battles =
        [
            .. QuestMaster.GetAllValues().SelectMany(quest =>
                (data.Server["quests"][quest.QuestId.ToString()]?["events"] ?? new JArray())
                .Where(step => (int)step["eventType"]! == (int)EventType.Battle)
                .Select(step => (quest.QuestId, (JObject)step))),
        ];
    }

    /// <summary>Plays a battle to its end, with heroes who use any skill they can pay for.</summary>
    public static BattleDataHolder Play(
        BattleQuestEvent battle, int seed, bool isSaving = false, Action<int>? onTurnStart = null) =>
        new BattleDriver(battle, seed)
        {
            Choose = RandomPlayer.Choose,
            LastTurn = LastTurn,
            IsSaving = isSaving,
            OnTurnStart = onTurnStart,
        }.Run();

    /// <summary>The level that suits a quest, as far as heroes can reach it.</summary>
    public static int GetLevel(int questId) =>
        Math.Clamp(QuestMaster.Find(questId)!.EnemyLevel, 1, SampleCast.LastLevel);

    public bool HasBattle(int questId) => _battles.Any(battle => battle.QuestId == questId);

    /// <summary>Any battle of any quest, for five heroes with sidekicks and equipment; the seed draws them all.</summary>
    public BattleQuestEvent Create(int seed)
    {
        var random = new Random(seed);
        var (questId, battle) = _battles[random.Next(_battles.Length)];
        var level = GetLevel(questId);
        var anybody = new DebugBattleCharacterSetting(
            null, RandomHero: true, RandomSidekick: true, RandomEquip1: true, RandomEquip2: true, level, level);
        return Create(battle, new TeamDraw(random).Draw(Enumerable.Repeat(anybody, FullTeam)));
    }

    /// <summary>The first battle of a quest.</summary>
    public BattleQuestEvent Create(int questId, IEnumerable<UserBattleHero> team) =>
        Create(_battles.First(battle => battle.QuestId == questId).Event, team);

    private static BattleQuestEvent Create(JObject json, IEnumerable<UserBattleHero> team)
    {
        var battle = (BattleQuestEvent)QuestEvent.CreateEvent(json)!;
        battle.Team = new UserBattleTeam { Member = [.. team] };
        return battle;
    }
}
