using System.Reflection;
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// One thing that a skill does to one combatant: a chain of links, each of one effect class. The battle handles the
/// outermost link. See <see cref="EffectDecorator"/> for how links act.
/// </summary>
public abstract class SkillEffectBase : IStatusInfo
{
    private EffectLife _life = null!;
    private EffectLink _link = null!;

    public EffectDefinition Definition { get; private set; } = null!;

    /// <summary>The next link; none in the innermost one.</summary>
    public SkillEffectBase? Inner { get; private set; }

    public string ClassName => _link.Class.Name;

    public int InvokerId => _life.InvokerId;

    public BattleCharacterData? ReceiverData => _life.ReceiverData;

    /// <summary>The effect's sender; null when no combatant has that id.</summary>
    public BattleCharacter? Invoker => BattleDataHolder.Instance.GetCharacterFromBattleId(InvokerId);

    public BattleCharacter? Receiver => ReceiverData?.BattleCharacter;

    public int StatusId => Definition.Record.StatusId;

    /// <summary>Whether the effect acts once and is gone, instead of staying as a status.</summary>
    public bool IsTemporary => Definition.Record.IsTemporary;

    /// <summary>Whether the effect's parameter change counts as persistent.</summary>
    public bool Parameter => Definition.Record.Parameter;

    public IReadOnlyList<EffectTrigger> Triggers => Definition.Triggers;

    public Target Target => Definition.Target;

    /// <summary>The turns that the status has left.</summary>
    public int NowTurnValue => _life.NowTurn;

    public ReadOnlyReactiveProperty<int> NowTurn => _life.NowTurnReact;

    /// <summary>The uses left within one hit or skill; it is reset to the remaining turns.</summary>
    public int InternalNowTurn { get; protected set; }

    protected object Property => _link.Property;

    protected object? InheritanceProperty => _link.InheritanceProperty;

    /// <summary>Whether the status ignores turn extensions.</summary>
    protected virtual bool AvoidExtensionTurn => false;

    internal EffectLink Link => _link;

    /// <summary>Whether the status has had its popup.</summary>
    internal bool IsShown { get; set; }

    public int GetStatusId() => StatusId;

    public StatusType GetStatusType() => Definition.StatusType;

    public bool HasStatus() => Definition.Record.HasStatus();

    public string GetStatusName() => Definition.Record.GetStatusName();

    public virtual string GetStatusDescription() => Definition.Record.GetStatusDescription();

    public virtual string GetIconFileName() => Inner?.GetIconFileName() ?? Definition.IconFileName ?? "";

    /// <summary>Whether the status lasts without counting turns.</summary>
    public virtual bool GetPersistence() => Inner?.GetPersistence() ?? Definition.Record.Persistence;

    public virtual bool GetIsDisplayPersistenceStatus() =>
        Inner?.GetIsDisplayPersistenceStatus() ?? Definition.Record.IsDisplayPersistenceStatus;

    /// <summary>This link or the next one inward that is of the class; null when there is none.</summary>
    public T? GetClass<T>() where T : SkillEffectBase
    {
        for (var effect = this; effect != null; effect = effect.Inner)
        {
            if (effect is T found)
            {
                return found;
            }
        }

        return null;
    }

    public bool HasClass<T>() where T : SkillEffectBase => GetClass<T>() != null;

    // Most effects have no triggers, and this is called too often to look up the sender each time.
    public bool CheckTrigger() => Triggers.Count == 0 || Triggers.CheckAll(Invoker, Receiver, this);

    /// <summary>The success chance, as modified by the sender's effects.</summary>
    public int GetModifiedProb(int skillId) => Invoker?.Data.GetSkillProb(Definition.Prob, skillId) ?? Definition.Prob;

    /// <summary>Acts at a moment of the battle.</summary>
    public abstract void ExecSkillEffect(EffectTiming timing, BattleCharacterData receiver);

    /// <summary>Whether any link acts at the timing. Depends only on the definition.</summary>
    public abstract bool IsConcerned(EffectTiming timing);

    /// <summary>The questions that the chain may have an answer to. Depends on the definition alone.</summary>
    public virtual StatusQuestion GetAnswers() => StatusQuestion.None;

    /// <summary>Answers one of those questions.</summary>
    public virtual void GetStatus(StatusQuery query)
    {
    }

    /// <summary>The full duration, with what the sender's effects add to it.</summary>
    public int GetTurn() =>
        Definition.Record.Turn is not 0 and var turn && !AvoidExtensionTurn && Invoker is { } invoker
            ? invoker.Data.GetSkillExtensionTurn(turn, StatusId)
            : Definition.Record.Turn;

    /// <summary>Sets the remaining turns when the effect becomes a status.</summary>
    public void InitNowTurnValue() => InternalNowTurn = _life.NowTurn = GetTurn();

    public virtual void ElapseTurn()
    {
        if (!GetPersistence())
        {
            _life.NowTurn--;
        }
    }

    public virtual void ExtensionTurn(int value)
    {
        if (!AvoidExtensionTurn && !GetPersistence())
        {
            _life.NowTurn += value;
        }
    }

    /// <summary>
    /// Whether the effect takes the place of an older one with the same status. A copy may have few turns left.
    /// </summary>
    public virtual bool CanOverrideEffect(SkillEffectBase other) => Definition.Record.IsCountDownEffect
        ? NowTurnValue <= other.NowTurnValue
        : NowTurnValue > other.NowTurnValue;

    public virtual void DecreaseInternalNowTurn()
    {
        if (!GetPersistence())
        {
            InternalNowTurn--;
        }
    }

    public virtual void ResetInternalNowTurn()
    {
        InternalNowTurn = _life.NowTurn;
        Inner?.ResetInternalNowTurn();
    }

    /// <summary>Called when the status is removed from its holder, for whatever reason.</summary>
    public virtual void OnLeft() => Inner?.OnLeft();

    /// <summary>What the effect contributes to a parameter; null for nothing.</summary>
    public virtual ParameterModifyNode? CreateParameterModifyNode() => null;

    /// <summary>The effect's agility change, for forecasts of the order.</summary>
    public virtual int GetChangeAgi() => Inner?.GetChangeAgi() ?? 0;

    /// <summary>Whether the effect is a choice of skill for automatic play rather than something to apply.</summary>
    public virtual bool IsRoutineDecide() => false;

    /// <summary>Whether the effect is a choice of target for automatic play rather than something to apply.</summary>
    public virtual bool IsSkillWeightChange() => false;

    /// <summary>What the attacker's effect adds to its element multiplier, in percent.</summary>
    public virtual int GetAddElementMult(BattleCharacter attack, BattleCharacter defence) => 0;

    /// <summary>The parameters that data can set: those that a derived class adds, then its base's.</summary>
    public virtual IEnumerable<PropertyInfo> GetPropertyInfos() => KeyedIn(InheritanceProperty).Concat(KeyedIn(Property));

    /// <summary>The parameters with their values, one a line, for debugging.</summary>
    public string GetSkillEffectDetail() => string.Concat(Property.GetType().GetProperties()
        .Select(info => FormattableString.Invariant($"{info.Name} : {info.GetValue(Property)}\n")));

    /// <summary>
    /// A copy with the same receiver and remaining turns. State kept by subclasses is not copied.
    /// </summary>
    public SkillEffectBase DeepClone() => Copy(new EffectLife
    {
        InvokerId = InvokerId,
        ReceiverData = ReceiverData,
        NowTurn = NowTurnValue,
    });

    public void SetReceiverData(BattleCharacterData? receiver) => _life.ReceiverData = receiver;

    internal void Begin(EffectDefinition definition, EffectLink from, SkillEffectBase? inner, EffectLife shared)
    {
        Definition = definition;
        _link = from;
        Inner = inner;
        _life = shared;
        InternalNowTurn = shared.NowTurn;
    }

    /// <summary>What the link remembers besides its turns, for the suspend file.</summary>
    internal virtual int? Memory
    {
        get => null;
        set { }
    }

    internal void SetNowTurn(int turn) => _life.NowTurn = turn;

    /// <summary>Restores the remaining turns of a saved status.</summary>
    internal void RestoreTurns(int turn)
    {
        _life.NowTurn = turn;
        for (var effect = this; effect != null; effect = effect.Inner)
        {
            effect.InternalNowTurn = turn;
        }
    }

    /// <summary>Gives this effect and its later clones other parameters than the definition's.</summary>
    protected void ChangeProperty(object property) => _link = _link with { Property = property };

    /// <summary>The properties of a parameter record that have a JSON key, in the order of their declaration.</summary>
    protected static IEnumerable<PropertyInfo> KeyedIn(object? record) =>
        record?.GetType().GetProperties().Where(info => info.IsDefined(typeof(JsonPropertyAttribute))) ?? [];

    /// <summary>Ends the chain at this link, for this receiver only.</summary>
    protected void DropInner() => Inner = null;

    private SkillEffectBase Copy(EffectLife copy) => _link.CreateEffect(Definition, Inner?.Copy(copy), copy);
}
