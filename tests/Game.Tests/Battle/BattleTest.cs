using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Tests.Battle;

/// <summary>
/// A small battle in the test's hands: combatants with round numbers, and skills made of the effects in question.
/// Luck is always the lowest number, so that every chance above 0 comes true, unless the test says otherwise.
/// </summary>
public abstract class BattleTest : GameTest
{
    private int _lastId = 1000;

    protected BattleTest()
    {
        BattleDataHolder.Instance = new BattleDataHolder();
        BattleIdDispenser.Instance.Reset();
        BattleMode.Instance.SetAutoMode(false);
        BattleChance.Source = new Rolls();
        Battle.IsBattleStart = true;
    }

    protected static BattleDataHolder Battle => BattleDataHolder.Instance;

    /// <summary>A battle that still listened would play along in the next one.</summary>
    public override void Dispose()
    {
        Battle.Dispose();
        base.Dispose();
    }

    protected BattleCharacter Hero(
        int hp = 1000, int attack = 1000, int agility = 100, int view = 0, Element element = Element.None,
        params SkillMaster[] skills)
    {
        var record = Record(hp, attack, agility, view, element, skills);
        var hero = new BattleCharacter(record, Battle.TeamList.Length, isSub: false, isEnemy: false, isBoss: false);
        Battle.AddCharacter(hero);
        return hero;
    }

    protected BattleCharacter Enemy(
        int hp = 1000, int attack = 1000, int agility = 100, int view = 0, Element element = Element.None,
        bool isBoss = false, params SkillMaster[] skills)
    {
        var record = Record(hp, attack, agility, view, element, skills);
        var enemy = new BattleCharacter(record, Battle.EnemyList.Length, isSub: false, isEnemy: true, isBoss);
        Battle.AddCharacter(enemy);
        return enemy;
    }

    /// <summary>An effect that acts once, as an entry of a skill.</summary>
    protected SkillEffectTiming Once(
        string name, object? parameter = null, Target target = Target.Enemy, int group = 1) =>
        Entry(new SkillEffectJsonBase { IsTemporary = true, Effects = [Link(name, parameter)] }, target, group);

    /// <summary>An effect that stays as a status of its own kind.</summary>
    protected SkillEffectTiming Status(
        string name, object? parameter = null, Target target = Target.Enemy, int turn = 3,
        StatusType type = StatusType.Buff, int group = 1, Action<SkillEffectJsonBase>? change = null)
    {
        var record = new SkillEffectJsonBase
        {
            StatusId = StatusId(type),
            Turn = turn,
            CanDuplicate = true,
            CanDispel = true,
            Effects = [Link(name, parameter)],
        };
        change?.Invoke(record);
        return Entry(record, target, group);
    }

    protected SkillEffectTiming Entry(SkillEffectJsonBase record, Target target = Target.Enemy, int group = 1)
    {
        var effect = new SkillEffectMaster { EffectId = ++_lastId, SkillEffectJSON = record };
        SkillEffectMaster.SetData(effect);
        return new SkillEffectTiming
        {
            SkillEffectId = effect.EffectId,
            Target = target,
            Prob = 100,
            SequenceGroupId = group,
            ProbGroupId = _lastId,
        };
    }

    protected static EffectsClassJsonBase Link(string name, object? parameter = null) =>
        new() { ClassName = name, Parameter = parameter is null ? null : JObject.FromObject(parameter) };

    /// <summary>The id of a new status of the type.</summary>
    protected int StatusId(StatusType type)
    {
        StatusMaster.SetData(new StatusMaster { StatusId = ++_lastId, Name = "Status", StatusType = type });
        return _lastId;
    }

    protected SkillMaster Skill(Target target, params SkillEffectTiming[] effects) =>
        Skill(target, SkillTiming.Active, 0, effects);

    protected SkillMaster Skill(Target target, SkillTiming timing, int cost, params SkillEffectTiming[] effects)
    {
        var skill = new SkillMaster
        {
            SkillId = ++_lastId,
            Name = "Skill",
            Target = target,
            UseView = cost,
            Effects = [.. effects],
            TimingEntity = new SkillTimingEntity { SkillTiming = timing },
        };
        SkillMaster.SetData(skill);
        return skill;
    }

    /// <summary>Uses a skill made of these effects as the invoker's action, and lands all its hits.</summary>
    protected void Use(BattleCharacter invoker, BattleCharacter target, params SkillEffectTiming[] effects) =>
        Use(invoker, target, Skill(Target.Enemy, effects));

    protected void Use(BattleCharacter invoker, BattleCharacter target, SkillMaster skill)
    {
        Send(invoker, target, skill);
        PlayCutin();
    }

    protected static void PlayCutin() => Battle.PlayCutin().GetAwaiter().GetResult();

    /// <summary>Uses the skill without landing it: its effects wait for their hits.</summary>
    protected static BattleSkill Send(BattleCharacter invoker, BattleCharacter target, SkillMaster master)
    {
        var skill = new BattleSkill(master, invoker, 0, null);
        Battle.SetNowAttackCharacter(invoker);
        invoker.SetAppendSkillExecuteStatus();
        Battle.SkillInvoker.SendBattleCutinMessage(invoker, target, skill);
        Battle.SkillInvoker.ExecSkill(invoker, target, skill, isActive: true);
        return skill;
    }

    /// <summary>One hit of the skill that has been sent.</summary>
    protected static void Hit() => Battle.TimelineEvent.ApplySkillEffect();

    /// <summary>Gives a combatant so many HP, with nobody to blame for it.</summary>
    protected static void SetHp(BattleCharacter character, int hp)
    {
        character.Data.ChangeHp(character.Data.NowHp - hp, null);
        character.Data.ApplyTemporaryHp();
        character.Data.SetStatus();
    }

    /// <summary>Without skills of its own the combatant has a plain attack.</summary>
    protected UserBattleHero Record(
        int hp, int attack, int agility, int view, Element element, SkillMaster[] skills) => new()
        {
            Name = "Combatant",
            NowHp = hp,
            Element = element,
            StockId = ++_lastId,
            Parameter = new CardParameter { HP = hp, Attack = attack, Agility = agility, AddView = view },
            SkillIds = [.. skills.DefaultIfEmpty(Skill(Target.Enemy, Once("Damage"))).Select(skill => skill.SkillId)],
        };

    /// <summary>Gives the numbers in their order, and then always the lowest one that is possible.</summary>
    protected sealed class Rolls(params int[] numbers) : Random
    {
        private readonly Queue<int> _rest = new(numbers);

        public override int Next(int minValue, int maxValue) =>
            _rest.TryDequeue(out var number) ? Math.Clamp(number, minValue, maxValue - 1) : minValue;
    }
}
