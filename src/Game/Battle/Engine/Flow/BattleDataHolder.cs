namespace Quillfen.Game.Battle;

/// <summary>
/// The state that a running battle shares: combatants, gauge, combo, order, turn and counters. One battle runs at a
/// time, and everything in it finds it through <see cref="Instance"/>.
/// </summary>
public sealed partial class BattleDataHolder : IDisposable
{
    static BattleDataHolder? instance;

    readonly Dictionary<int, BattleCharacter> characters = [];

    public BattleDataHolder()
    {
        SkillInvoker = new SkillInvoker(this);
        TimelineModel = new BattleTimelineModel(this);
        TimelineEvent = new BattleTimelineEvent(this);
        StateManager = new BattleStateManager(this);
        EmitSubCharacter = new EmitSubCharacter(this);
    }

    /// <summary>The battle that runs; before one has begun, an empty one.</summary>
    public static BattleDataHolder Instance
    {
        get => instance ??= new BattleDataHolder();
        set => instance = value;
    }

    /// <summary>The team on the field in the order of its entry, the fallen included.</summary>
    public List<BattleCharacter> TeamList { get; } = [];

    /// <summary>The team's reserve; the first enters first.</summary>
    public Queue<BattleCharacter> SubTeamList { get; } = [];

    public List<BattleCharacter> EnemyList { get; } = [];

    public Queue<BattleCharacter> SubEnemyList { get; } = [];

    /// <summary>Everybody who has ever been in the battle.</summary>
    public IReadOnlyDictionary<int, BattleCharacter> BattleCharacterDict => characters;

    public BattleQuestEvent? BattleQuestEvent { get; set; }

    /// <summary>How many enemies the battle began with.</summary>
    public int StartEnemyCount { get; set; }

    public ReactiveProperty<int> NowTurn { get; } = new(0);

    /// <summary>Whose action it is.</summary>
    public BattleCharacter? NowAttackCharacter { get; private set; }

    /// <summary>The skill of the action under way; none between actions.</summary>
    public BattleSkill? NowExecutingActiveSkill { get; set; }

    /// <summary>False while the battle is being set up or put back on its feet.</summary>
    public bool IsBattleStart { get; set; }

    public ViewHolder ViewHolder { get; } = new();

    public ComboModel ComboModel { get; } = new();

    public BattleOrderModel BattleOrderModel { get; } = new();

    public SkillInvoker SkillInvoker { get; }

    public BattleTimelineModel TimelineModel { get; }

    public BattleTimelineEvent TimelineEvent { get; }

    public BattleStatistics Statistics { get; private set; } = new();

    public void AddTeamCharacter(BattleCharacter character) => Add(character, TeamList.Add);

    public void AddEnemyCharacter(BattleCharacter character) => Add(character, EnemyList.Add);

    public void AddReserve(BattleCharacter character) => Add(character, GetOwnReserve(character).Enqueue);

    public BattleCharacter? GetCharacterFromBattleId(int battleId) => characters.GetValueOrDefault(battleId);

    /// <summary>Who stands at the place; reserves stand nowhere.</summary>
    public BattleCharacter? GetCharacterFromPositonId(bool isEnemy, int positionId) =>
        (isEnemy ? EnemyList : TeamList).Find(character => character.PositionId == positionId);

    /// <summary>Everybody on the field, the enemies first. A new list each time.</summary>
    public List<BattleCharacter> GetAllCharacter() => [.. EnemyList, .. TeamList];

    public List<BattleCharacter> GetLivingCharacters() => GetAllCharacter().FindAll(character => character.IsAlive);

    public List<BattleCharacter> TeamListWithoutOwn(BattleCharacter character) =>
        TeamList.FindAll(member => member.BattleId != character.BattleId);

    public List<BattleCharacter> GetOwnSide(BattleCharacter character) => character.IsEnemy ? EnemyList : TeamList;

    public List<BattleCharacter> GetOtherSide(BattleCharacter character) => character.IsEnemy ? TeamList : EnemyList;

    public Queue<BattleCharacter> GetOwnReserve(BattleCharacter character) =>
        character.IsEnemy ? SubEnemyList : SubTeamList;

    public Queue<BattleCharacter> GetOtherReserve(BattleCharacter character) =>
        character.IsEnemy ? SubTeamList : SubEnemyList;

    public int GetNowView() => ViewHolder.View;

    /// <summary>The gauge together with what the combatant has in stock.</summary>
    public int GetUsableView(BattleCharacter character) => character.Data.GetStockView() + GetNowView();

    public void ExecGetView() => ViewHolder.ExecCalcView();

    public ReadOnlyReactiveProperty<int> GetComboNumber() => ComboModel.NowCombo;

    public float GetComboMult() => ComboModel.GetNowComboMult();

    public void PlusAddCombo(int value, int statusId) => ComboModel.SetAddPlusCombo(value, statusId);

    public void SetNowAttackCharacter(BattleCharacter character)
    {
        NowAttackCharacter = character;
        TimelineEvent.NowAttackCharacter = null;
        Statistics.SetActiveCharacter(character);
    }

    public void InitializeStatistics(BattleStatistics? saved)
    {
        Statistics.Dispose();
        Statistics = saved ?? new BattleStatistics();
        Statistics.Observe(this);
    }

    /// <summary>Takes up the counters of a saved battle.</summary>
    public void LoadCondition(BattleConditionSaveData condition)
    {
        ComboModel.NowCombo.Value = condition.Combo;
        NowTurn.Value = condition.Turn;
        ViewHolder.SetView(condition.View);
        StateCallTime = condition.StateCallTime;
    }

    /// <summary>Begins to listen to the screen.</summary>
    public void Subscribe()
    {
        BattleOrderModel.Subscribe();
        TimelineEvent.Subscribe();
        StateManager.Subscribe();
    }

    /// <summary>The battle is over. The statistics go on listening, for the last death is still to be seen.</summary>
    public void StopListening()
    {
        foreach (var character in characters.Values) character.Dispose();
        BattleOrderModel.Dispose();
        TimelineEvent.Dispose();
        StateManager.Dispose();
    }

    /// <summary>Goes with the battle's scene.</summary>
    public void Dispose()
    {
        StopListening();
        Statistics.Dispose();
    }

    void Add(BattleCharacter character, Action<BattleCharacter> add)
    {
        add(character);
        characters[character.BattleId] = character;
    }
}
