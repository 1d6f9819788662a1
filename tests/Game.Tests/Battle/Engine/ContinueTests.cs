/*
 * Checks that statuses from passive traits are not given a second time when a battle continues or
 * a reserve steps in. Join builds heroes that carry the same trait twice, ReplaceByReserve lets
 * one fall so that the reserve enters, and ContinueState is started directly. Copies add up, so
 * the modified attack and HP tell how many are held. The last test guards the other side: an
 * active skill may still stack.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Lasting traits are held once, however often their giver enters the field.</summary>
public class ContinueTests : BattleTest
{
    /// <summary>Four heroes and a reserve have the trait twice, as with two pieces of the same equipment.</summary>
    [Theory]
    [InlineData(SkillTiming.Parameter, Target.Own, false, 1400)]
    [InlineData(SkillTiming.Parameter, Target.Own, true, 1400)]
    [InlineData(SkillTiming.BattleStart, Target.Own, false, 1400)]
    [InlineData(SkillTiming.BattleStart, Target.TeamAll, true, 3000)]
    public void AContinueGivesNoTraitAgain(SkillTiming timing, Target target, bool isResumed, int attack)
    {
        SkillMaster.SetData(new SkillMaster { SkillId = 2 });
        var trait = Skill(Target.Own, timing, 0, Lasting("MultipleAttack", 120, target), Lasting("MultipleHp", 110));
        var heroes = Enumerable.Range(0, 5).Select(position => Join(position, trait)).ToList();
        Battle.PlayAllCharacterPassiveSkill(timing);
        Battle.Settle();
        ReplaceByReserve(heroes[1]);
        var hp = heroes[4].Data.GetModifiedHP();

        // Two rounds, because a trait might be held back once and still slip in at the next
        // continue.
        for (var continues = 0; continues < 2; continues++)
        {
            if (isResumed)
            {
                heroes.ForEach(RestoreStatuses);
            }

            new ContinueState().StartState();
            ReplaceByReserve(heroes[1]);
        }

        // Two copies of 120 make 1000 into 1400, not 1440, since the bonuses are added. With
        // TeamAll the first hero gets two copies from each of five givers, ten times 20 percent,
        // hence 3000. The reserve keeps 1400 because it holds only its own two.
        Assert.Equal(attack, heroes[0].Data.GetModifiedAtk());
        Assert.Equal(1400, heroes[4].Data.GetModifiedAtk());
        Assert.Equal((1200, 1200), (hp, heroes[4].Data.GetModifiedHP()));
        Assert.Equal(1200, heroes[0].Data.MaxHp);
    }

    [Fact]
    public void ALastingStatusOfAnActiveSkillStillStacksAfterAContinue()
    {
        SkillMaster.SetData(new SkillMaster { SkillId = 2 });
        var (hero, skill) = (Hero(), Skill(Target.Own, Lasting("MultipleAttack", 120)));
        Use(hero, hero, skill);

        new ContinueState().StartState();
        // One copy from before the continue and one from after it must both count: 1000 plus twice
        // 20 percent is 1400.
        Use(hero, hero, skill);

        Assert.Equal(1400, hero.Data.GetModifiedAtk());
    }

    private SkillEffectTiming Lasting(string name, int value, Target target = Target.Own) =>
        Status(name, new { value }, target, change: record =>
            record.Persistence = record.RemainDeath = record.CanDuplicateForce = true);

    private BattleCharacter Join(int position, SkillMaster trait)
    {
        var record = Record(1000, 1000, 100, 0, Element.None, [Skill(Target.Enemy), trait, trait]);
        var hero = new BattleCharacter(record, position, isSub: position == 4, isEnemy: false, isBoss: false);
        if (hero.IsSub)
        {
            Battle.AddReserve(hero);
        }
        else
        {
            Battle.AddCharacter(hero);
        }

        return hero;
    }

    private static void ReplaceByReserve(BattleCharacter hero)
    {
        SetHp(hero, 0);
        hero.Death();
        Battle.EmitSubCharacter.EmitMessages();
    }

    private static void RestoreStatuses(BattleCharacter hero)
    {
        // The loop removes from and adds to the very collection it reads, so it goes over the
        // snapshot. Writing and reading a status makes a new object, as when a saved battle is
        // resumed, so recognising a trait cannot rest on object identity. The receiver is set
        // before the status is added.
        foreach (var status in hero.Data.NowOwnEffectReact.Snapshot)
        {
            var restored = SavedEffect.Read(DataJson.ReadObject(SavedEffect.Write(status).ToString()))!;
            restored.SetReceiverData(hero.Data);
            hero.Data.NowOwnEffectReact.Remove(status);
            hero.Data.NowOwnEffectReact.Add(restored);
        }
    }
}
