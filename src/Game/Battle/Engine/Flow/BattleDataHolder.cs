namespace Quillfen.Game.Battle;

/// <summary>
/// The state that a running battle shares: combatants, gauge, combo, order, turn and counters. One battle runs at a
/// time, and everything in it finds it through <see cref="Instance"/>.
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

    /// <summary>The battle that runs; before one has begun, an empty one.</summary>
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

    /// <summary>Who stands at the place; reserves stand nowhere.</summary>
    public BattleCharacter? GetCharacterFromPositonId(bool isEnemy, int positionId) =>
        Array.Find(isEnemy ? EnemyList : TeamList, character => character.PositionId == positionId);

    /// <summary>
    /// Everybody on the field, the enemies first. The array is never changed: others may come and go meanwhile.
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
        foreach (var character in _characters.Values)
        {
            character.Dispose();
        }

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
