using Quillfen.Game.Battle;

namespace Quillfen.DevTools;

/// <param name="Use">Whether the change is a skill's cost.</param>
/// <param name="Invoker">Whose action was under way, whoever caused the change.</param>
public sealed record DebugCalcView(int ChangeView, bool Use, BattleCharacter? Invoker);

/// <summary>The points of one hero with one sidekick and one first equipment skill over a series.</summary>
public sealed record BattleTotalResult(int StockId, int SidekickStockId, int EquipSkillId1, int BattleNumber, float Score)
{
    /// <summary>Always 0: a total holds the battles with any second equipment skill.</summary>
    public int EquipSkillId2 => 0;

    public ScoreKey Key => new(StockId, SidekickStockId, EquipSkillId1);
}

/// <summary>Records a series of battles from their messages. What it hears belongs to the next result that is set.</summary>
public sealed class DebugBattleResult : IDisposable
{
    private readonly List<BattleResult> _allResult = [];
    private readonly List<DebugDamageMessage> _damageMessages = [];
    private readonly List<DebugCalcView> _earnViews = [];
    private readonly CompositeDisposable _subscriptions;

    public DebugBattleResult() => _subscriptions =
    [
        Messenger.Subscribe<DebugDamageMessage>(_damageMessages.Add),
        Messenger.Subscribe<ViewMessage>(message => _earnViews.Add(
            new DebugCalcView(message.ChangeValue, message.Use, BattleDataHolder.Instance.NowAttackCharacter))),
    ];

    public IReadOnlyList<BattleResult> AllResult => _allResult;

    /// <summary>Every combatant of every battle, in the order of recording.</summary>
    public IEnumerable<DebugBattleCharacterResultEntity> Entities => _allResult.SelectMany(battle => battle.Entities);

    /// <param name="enemies">Null when only the team is scored.</param>
    public void SetResult(
        int turn, bool isWin, IEnumerable<BattleCharacter> team, IEnumerable<BattleCharacter>? enemies = null)
    {
        _allResult.Add(new BattleResult(turn, isWin, team, _damageMessages, _earnViews, enemies));
        _damageMessages.Clear();
        _earnViews.Clear();
    }

    /// <summary>The totals in the order of their first appearance.</summary>
    public List<BattleTotalResult> ExportTotalResult() =>
    [
        .. _allResult.SelectMany(battle => battle.CharacterPointResult)
            .GroupBy(point => point.Key, point => point.Value)
            .Select(points => new BattleTotalResult(
                points.Key.HeroStockId, points.Key.SidekickStockId, points.Key.EquipSkillId, points.Count(), points.Sum())),
    ];

    public void Dispose() => _subscriptions.Dispose();
}
