namespace Quillfen.Game.Battle;

/// <summary>
/// The shared state of a running battle: combatants, gauge, combo, order, turn and counters. Only one battle runs at
/// a time; it is reached through <see cref="Instance"/>.
/// </summary>
public sealed partial class BattleDataHolder : IDisposable
{
    private static BattleDataHolder? _instance;

    private readonly Dictionary<int, BattleCharacter> _characters = [];
    private BattleCharacter[]? _allCharacters;

    public BattleDataHolder()
    {
        SkillInvoker = new SkillInvoker(this);
        TimelineModel = new BattleTimelineModel(this);
        TimelineEvent = new BattleTimelineEvent(this);
        StateManager = new BattleStateManager(this);
        EmitSubCharacter = new EmitSubCharacter(this);
    }

    /// <summary>The running battle; an empty one before the first has begun.</summary>
    public static BattleDataHolder Instance
    {
        get => _instance ??= new BattleDataHolder();
        set => _instance = value;
    }

    /// <summary>The team on the field in the order of its entry, the fallen included.</summary>
    public BattleCharacter[] TeamList { get; private set; } = [];

    /// <summary>The team's reserve; the first enters first.</summary>
    public Queue<BattleCharacter> SubTeamList { get; } = [];

    public BattleCharacter[] EnemyList { get; private set; } = [];

    public Queue<BattleCharacter> SubEnemyList { get; } = [];

    /// <summary>Everybody who has ever been in the battle.</summary>
    public IReadOnlyDictionary<int, BattleCharacter> BattleCharacterDict => _characters;

    public BattleQuestEvent? BattleQuestEvent { get; set; }

    /// <summary>How many enemies the battle began with.</summary>
    public int StartEnemyCount { get; set; }

    public ReactiveProperty<int> NowTurn { get; } = new(0);

    /// <summary>The combatant whose action is in progress.</summary>
    public BattleCharacter? NowAttackCharacter { get; private set; }

    /// <summary>The skill of the action under way; none between actions.</summary>
    public BattleSkill? NowExecutingActiveSkill { get; set; }

    /// <summary>False while the battle is being set up or revived by a continue.</summary>
    public bool IsBattleStart { get; set; }

    /// <summary>Everybody is placed and has used the start skills; the first turn may still be to come.</summary>
    public bool IsPrepared { get; set; }

    /// <summary>The player has given up. What is under way goes on until the next check whether the battle is over.</summary>
    public bool IsRetired { get; set; }

    public ViewHolder ViewHolder { get; } = new();

    public ComboModel ComboModel { get; } = new();

    public BattleOrderModel BattleOrderModel { get; } = new();

    public SkillInvoker SkillInvoker { get; }

    public BattleTimelineModel TimelineModel { get; }

    public BattleTimelineEvent TimelineEvent { get; }

    public BattleStatistics Statistics { get; private set; } = new();

    /// <summary>Puts a combatant onto the field.</summary>
    public void AddCharacter(BattleCharacter character)
    {
        _characters[character.BattleId] = character;
        SetSide(character.IsEnemy, [.. GetOwnSide(character), character]);
    }

    /// <summary>Puts a combatant at the end of its side's reserve, from the field if it stood there.</summary>
    public void AddReserve(BattleCharacter character)
    {
        _characters[character.BattleId] = character;
        SetSide(character.IsEnemy, Array.FindAll(GetOwnSide(character), member => member != character));
        GetOwnReserve(character).Enqueue(character);
    }

    public BattleCharacter? GetCharacterFromBattleId(int battleId) => _characters.GetValueOrDefault(battleId);

    /// <summary>The combatant at a field position; reserves are never returned.</summary>
    public BattleCharacter? GetCharacterFromPositionId(bool isEnemy, int positionId) =>
        Array.Find(isEnemy ? EnemyList : TeamList, character => character.PositionId == positionId);

    /// <summary>
    /// Everybody on the field, enemies first. The array is a snapshot, safe to iterate while combatants enter and leave.
    /// </summary>
    public BattleCharacter[] GetAllCharacter() => _allCharacters ??= [.. EnemyList, .. TeamList];

    public BattleCharacter[] GetLivingCharacters() => Array.FindAll(GetAllCharacter(), character => character.IsAlive);

    public BattleCharacter[] TeamListWithoutOwn(BattleCharacter character) =>
        Array.FindAll(TeamList, member => member.BattleId != character.BattleId);

    public BattleCharacter[] GetOwnSide(BattleCharacter character) => character.IsEnemy ? EnemyList : TeamList;

    public BattleCharacter[] GetOtherSide(BattleCharacter character) => character.IsEnemy ? TeamList : EnemyList;

    public Queue<BattleCharacter> GetOwnReserve(BattleCharacter character) =>
        character.IsEnemy ? SubEnemyList : SubTeamList;

    public Queue<BattleCharacter> GetOtherReserve(BattleCharacter character) =>
        character.IsEnemy ? SubTeamList : SubEnemyList;

    public int GetNowView() => ViewHolder.View;

    /// <summary>The gauge plus the combatant's stocked View.</summary>
    public int GetUsableView(BattleCharacter character) => character.Data.GetStockView() + GetNowView();

    public void ExecGetView() => ViewHolder.ExecCalcView();

    /// <summary>Applies pending gauge and combo changes, which a saved battle doesn't hold. A change of the combo can grant View.</summary>
    public void SettleGauges()
    {
        ExecGetView();
        ComboModel.ExecCalcCombo();
        ExecGetView();
    }

    public ReadOnlyReactiveProperty<int> GetComboNumber() => ComboModel.NowCombo;

    public float GetComboMult() => ComboModel.GetNowComboMult();

    public void PlusAddCombo(int value, int statusId) => ComboModel.SetAddPlusCombo(value, statusId);

    public void SetNowAttackCharacter(BattleCharacter character)
    {
        NowAttackCharacter = character;
        TimelineEvent.NowAttackCharacter = null;
        SkillInvoker.BeginAction();
        Statistics.SetActiveCharacter(character);
    }

    public void InitializeStatistics(BattleStatistics? saved)
    {
        Statistics.Dispose();
        Statistics = saved ?? new BattleStatistics();
        Statistics.Observe(this);
    }

    /// <summary>Restores the counters of a saved battle.</summary>
    public void LoadCondition(BattleConditionSaveData condition)
    {
        ComboModel.NowCombo.Value = condition.Combo;
        NowTurn.Value = condition.Turn;
        ViewHolder.SetView(condition.View);
        StateCallTime = condition.StateCallTime;
    }

    /// <summary>Subscribes to the screen's messages.</summary>
    public void Subscribe()
    {
        BattleOrderModel.Subscribe();
        TimelineEvent.Subscribe();
        StateManager.Subscribe();
    }

    /// <summary>
    /// Unsubscribes when the battle ends. The statistics stay subscribed, as the last death is yet to be shown.
    /// </summary>
    public void StopListening()
    {
        foreach (var character in _characters.Values)
        {
            character.Dispose();
        }

        BattleOrderModel.Dispose();
        TimelineEvent.Dispose();
        StateManager.Dispose();
    }

    /// <summary>Called when the battle's scene is destroyed.</summary>
    public void Dispose()
    {
        StopListening();
        Statistics.Dispose();
    }

    private void SetSide(bool isEnemy, BattleCharacter[] side)
    {
        if (isEnemy)
        {
            EnemyList = side;
        }
        else
        {
            TeamList = side;
        }

        _allCharacters = null;
    }
}
