using System.Text.RegularExpressions;
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Quillfen.Tests.Battle;
using Xunit;

namespace Quillfen.Tests;

/// <summary>
/// What the texts of the game's skills promise for a certain moment is played in a small battle: once without that moment
/// and once with it. Everybody has 10000 HP, 1000 attack and 100 agility and brings 100 View. The heroes are of fire.
/// </summary>
public sealed partial class SkillPromiseTests : EffectTest
{
    private const int Plenty = 1000;

    private SkillMaster _skill = null!;
    private BattleCharacter _hero = null!, _friend = null!, _enemy = null!, _rear = null!, _weak = null!;

    public SkillPromiseTests() => SampleGame.Deploy("SkillMaster", "SkillEffectMaster", "StatusMaster");

    public static TheoryData<string, bool> Cases =>
        [.. Promises.SelectMany(one => new[] { false, true }.Select(isMet => (one.ToString(), isMet)))];

    [Theory]
    [MemberData(nameof(Cases))]
    public void WhatASkillSaysOfItsMomentIsSeenThen(string promise, bool isMet)
    {
        var one = Promises.Single(other => other.ToString() == promise);
        Assert.Contains(one.Words, Find(one.Skill).Description);

        Begin(one.Skill);

        Assert.Equal(isMet ? one.Then : one.Otherwise, one.Play(this, isMet));
    }

    [Fact]
    public void EveryMomentThatATextNamesIsPlayed()
    {
        var effects = SampleGame.Effects.Values
            .Where(effect => MomentPattern.IsMatch($"{effect.Says}{effect.Lasting}")).Select(effect => effect.Id);
        var timings = SkillMaster.GetAllValues().Select(skill => skill.Timing)
            .Except([SkillTiming.Active, SkillTiming.Parameter, SkillTiming.Others, SkillTiming.AutoAction]);

        Assert.Empty(effects.Except(Promises.Select(one => one.Of)));
        Assert.Empty(timings.Except(Promises.Select(one => Find(one.Skill).Timing)));
    }

    /// <summary>A small battle doesn't show it, for there everybody gathers View.</summary>
    [Fact]
    public void WhoStrikesWithItsViewGathersSome()
    {
        var striking = SkillMaster.GetAllValues().Where(skill => skill.Effects
            .Exists(effect => effect.GetSkill()!.SkillEffectJSON.Effects.Exists(one => one.ClassName == "ChangeViewDamage")));
        var ids = striking.Select(skill => skill.SkillId).ToHashSet();
        var strikers = SampleGame.Data.Server["quests"].SelectTokens("$..enemies[*]")
            .Where(enemy => enemy["skillIds"]!.Any(id => ids.Contains((int)id))).ToList();

        Assert.NotEmpty(strikers);
        Assert.All(strikers, enemy => Assert.True((int)enemy["parameter"]!["addView"]! > 0, (string?)enemy["cardName"]));
    }

    [Theory]
    [InlineData("喝采行進曲", "コンボを増やす効果")]
    [InlineData("影縫い", "技を使えない")]
    [InlineData("こんがらがる", "同じターンに二度は動けない")]
    [InlineData("くぎづけの舞", "勝手に動く")]
    [InlineData("床がつるつる", "速度が下がっている")]
    public void AHeldSkillExplainsWhatItsStateDoes(string skill, string effect) =>
        Assert.Contains(Find(skill).Effects, entry => entry.GetSkill()!.SkillEffectJSON.GetStatusDescription().Contains(effect));

    // What is chosen in automatic play is held elsewhere.
    [GeneratedRegex("^(?!オートのとき).*(ほど|たび|応じて|につき|差|なら|if|倒れ|相手|得意|VIEW技|攻撃でない|ランダム|全体攻撃|次の|続くかぎり"
        + "|足りない|切れると|直前|増やす|このターン|二度|重ならない|使うと|されたら|隠れた|挑発|かける)", RegexOptions.Singleline)]
    private static partial Regex MomentPattern { get; }

    /// <summary>The battle begins for a hero who has learned the skill.</summary>
    private void Begin(string skill)
    {
        _skill = Find(skill);
        SkillMaster[] usual =
        [
            Skill(Target.Enemy, Once("Damage")),
            Skill(Target.Enemy, SkillTiming.Active, 100, Once("Damage")),
            Skill(Target.Own, SkillTiming.Active, 100, Once("Heal")),
        ];
        _hero = Hero(10000, 1000, 100, 100, Element.Fire, [.. usual, _skill]);
        _friend = Hero(10000, 1000, 100, 100, Element.Fire, usual);
        _enemy = Enemy(10000, 1000, 100, 100, Element.None, isBoss: false, usual);
        _rear = Enemy(10000, 1000, 100, 100, Element.None, isBoss: false, usual);
        _weak = Enemy(10000, 1000, 100, 100, Element.Earth, isBoss: false, usual);
        SetState(combo: 0, Plenty);
        React(SkillTiming.Parameter);
        React(SkillTiming.BattleStart);
    }

    /// <summary>The hero uses the skill; gives the HP that its target loses.</summary>
    private int Cast(BattleCharacter? target = null)
    {
        var aimed = target ?? _skill.Target switch
        {
            Target.Own => _hero,
            Target.Team or Target.TeamAll or Target.TeamAllWithoutOwn => _friend,
            _ => _enemy,
        };
        return Lost(aimed, () => Use(_hero, aimed, _skill));
    }

    private int Attack(BattleCharacter attacker, BattleCharacter target) =>
        Lost(target, () => Use(attacker, target, attacker.Skill.Skills[0].Master));

    /// <summary>The hero's attack at a combo and a gauge, with the skill's help.</summary>
    private int AttackAt(int combo, int view)
    {
        Help();
        SetState(combo, view);
        return Attack(_hero, _enemy);
    }

    /// <summary>An attack on the hero while so much is in the gauge, with the skill's help.</summary>
    private int AttackedAt(int view)
    {
        Help();
        SetState(combo: 0, view);
        return Attack(_enemy, _hero);
    }

    private void Help()
    {
        if (_skill.Timing == SkillTiming.Active)
        {
            Cast();
        }
    }

    /// <summary>What a skill for 100 View costs those whom the hero's skill has reached.</summary>
    private int CostAfterCast(bool isHeal)
    {
        Cast();
        var user = _skill.Target == Target.EnemyAll ? _enemy : _friend;
        return user.Skill.Skills[isHeal ? 2 : 1].GetModifiedNeedView(user);
    }

    private int TargetsOf(BattleCharacter attacker, Target range = Target.Enemy) =>
        DecideSkillTarget.CreateEnemyRandomTargetList(attacker, range, isInAuto: false).Count;

    /// <summary>The place of the ally whom the hero helps when nobody commands it.</summary>
    private int AimInAuto()
    {
        React(SkillTiming.AutoAction);
        var help = new BattleSkill(Find("おいかぜ"), _hero, 1, null);
        return DecideSkillTarget.CreateRandomTarget(_hero, help, isInAuto: true)!.PositionId;
    }

    private BattleCharacter Quicken(BattleCharacter who, int agility)
    {
        Give(who, "ChangeAgi", $"{{value: {agility}}}");
        return who;
    }

    /// <summary>Takes half of the HP, or a little more, which makes a pinch.</summary>
    private static BattleCharacter Hurt(BattleCharacter who, bool isPinch = false)
    {
        Wound(who, isPinch ? 5001 : 5000);
        return who;
    }

    /// <summary>The turn's order is made; a combatant that has acted has no place in it.</summary>
    private static BattleCharacter Acted(BattleCharacter who, bool hasActed = true)
    {
        Battle.BattleOrderModel.DecideOrder();
        if (hasActed)
        {
            Battle.Send(new RemoveOrderMessage(who));
        }

        return who;
    }

    private static int ActionsLeft(BattleCharacter who)
    {
        Battle.BattleOrderModel.DecideOrder();
        return Battle.BattleOrderModel.CountActions(who);
    }

    private void React(SkillTiming moment)
    {
        _hero.PassiveSkillAction(moment);
        Battle.Settle();
    }

    private static void EndTurn() => new TurnEndState().StartState();

    private static void Repeat(int times, Action deed)
    {
        for (; times > 0; times--)
        {
            deed();
        }
    }

    private static int Lost(BattleCharacter who, Action deed)
    {
        var before = who.Data.NowHp;
        deed();
        Battle.Settle();
        return before - who.Data.NowHp;
    }

    private static int Gathered(Action deed)
    {
        SetState(combo: 0, Plenty);
        deed();
        Battle.ExecGetView();
        return Battle.GetNowView() - Plenty;
    }

    private static SkillMaster Find(string name) => SkillMaster.GetAllValues().Last(skill => skill.Name == name);

    private sealed record Promise(
        string Of, string Skill, string Words, int Otherwise, int Then, Func<SkillPromiseTests, bool, int> Play)
    {
        public override string ToString() => $"{Of}: {Skill}";
    }
}
