/*
 * Checks that a status written by SavedEffect.Write() and read by SavedEffect.Read() behaves as
 * before, including what it has noted during the battle. Most tests give a status with Use(),
 * write it, and compare or go on playing with the restored one. A status that has been read has no
 * holder yet; Resume() supplies one with SetReceiverData(). Unknown classes are treated
 * differently by source: in a saved status they throw, in a skill's definition they are logged and
 * left out.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Xunit;

namespace Quillfen.Tests.Battle;

public class SavedEffectTests : BattleTest
{
    [Fact]
    public void AStatusComesBackAsItWas()
    {
        var hero = Hero();
        Use(Hero(), hero, Entry(
            new SkillEffectJsonBase
            {
                StatusId = StatusId(StatusType.Buff),
                Turn = 5,
                CanDispel = true,
                RemainDeath = true,
                Filename = "icon",
                TriggerString = """
                    [{"class":"OwnBuffNumberExecTrigger","value":2,"statusId":7},{"class":"OwnElementExecTrigger","element":0}]
                    """,
                Effects = [Link("MultipleAttack", new { value = 120 }), Link("ChangeAgi", new { value = 5 })],
            },
            Target.Team));
        var status = hero.Data.NowOwnEffectReact[0];
        // Moves the count from 5 to 4, so that the file must carry the turns left and not merely
        // the turns of the record.
        status.ElapseTurn();
        var saved = SavedEffect.Write(status);

        // Goes through text, so that nothing survives merely because an object was still in
        // memory.
        var restored = SavedEffect.Read(DataJson.ReadObject(saved.ToString()))!;

        Assert.True(JToken.DeepEquals(saved, SavedEffect.Write(restored)), saved.ToString());
        // The last link is the outermost effect: ChangeAgi wraps MultipleAttack. The inner effect
        // must have the 4 turns left as well.
        Assert.Equal(("ChangeAgi", 4, 4), (restored.ClassName, restored.NowTurnValue, restored.Inner!.InternalNowTurn));
    }

    [Fact]
    public void AStatusStillKnowsTheViewChangeThatItWorksFrom()
    {
        var hero = Hero(hp: 1000);
        Use(hero, hero, Status("ChangeViewChangeHp", new { value = 1 }, Target.Own));
        Battle.Send(new ViewMessage(hero, 10, IsViewUpSkill: false, Use: false));
        hero.Data.ExecStatusEffect(EffectTiming.OnTurnEnd);

        Resume(hero);
        // The status already works from the change of 10, and this later one of 99 must not
        // replace it. Each turn end then costs 10 HP, one before and one after the restoring: 1000
        // - 20 = 980.
        Battle.Send(new ViewMessage(hero, 99, IsViewUpSkill: false, Use: false));
        hero.Data.ExecStatusEffect(EffectTiming.OnTurnEnd);

        Assert.Equal(1000 - 2 * 10, hero.Data.TemporaryNowHp);
    }

    [Fact]
    public void AGuardAgainstBuffsStillCountsTheOneThatItHasJustKeptAway()
    {
        var hero = Hero();
        Use(hero, hero, Status("RegistBuffExecBuffed", null, Target.Own, turn: 2, type: StatusType.DeBuff));
        // The guard keeps this buff away, so it stays the only status in the list. That it did so
        // must be in the file, because the count falls from 2 to 1 only after the restoring.
        Send(hero, hero, Skill(Target.Own, Status("MultipleAttack", null, Target.Own)));

        Resume(hero);
        hero.Data.ExecStatusEffect(EffectTiming.Status);

        Assert.Equal(1, hero.Data.NowOwnEffectReact[0].NowTurnValue);
    }

    [Fact]
    public void FilesOfOlderVersionsCanBeRead()
    {
        var hero = Hero();
        Use(hero, hero, Status("DamageLimit", new { value = 5 }, Target.Own));
        var saved = SavedEffect.Write(hero.Data.NowOwnEffectReact[0]);
        // Rebuilds the older layout by hand from a fresh file: three other key names, no
        // parameter, a target in lower case, and an empty inner effect named SkillEffectBase.
        // Reading turns the missing parameter into false and the empty effect into null.
        Rename("isImmediate", "isTemporary");
        Rename("reaminDeath", "RemainDeath");
        Rename("canDispel", "CanDispel");
        saved.Remove("parameter");
        saved["target"] = "enemy";
        saved["effect"] = new JObject { ["className"] = "SkillEffectBase" };

        var restored = SavedEffect.Read(saved)!;

        Assert.Equal(Target.Enemy, restored.Target);
        Assert.True(restored.Definition.Record.CanDispel);
        Assert.False(restored.Parameter);
        Assert.Null(restored.Inner);

        void Rename(string key, string older)
        {
            // Json.NET clones a token that already has a parent, so the value outlives the removal
            // of its old key.
            saved[older] = saved[key];
            saved.Remove(key);
        }
    }

    /// <summary>
    /// A status with an unknown class or without its turns is refused as a whole, rather than
    /// restored with a guessed value.
    /// </summary>
    [Theory]
    [InlineData("className", "Unknown")]
    [InlineData("turn", null)]
    public void WhatCannotBeReadIsAnError(string key, string? value)
    {
        var hero = Hero();
        Use(hero, hero, Status("DamageLimit", null, Target.Own));
        var saved = SavedEffect.Write(hero.Data.NowOwnEffectReact[0]);
        saved[key] = value;

        Assert.Throws<JsonSerializationException>(() => SavedEffect.Read(saved));
    }

    [Fact]
    public void UnknownClassesAreLeftOutAndAnEffectOfNothingElseIsSkipped()
    {
        var (hero, enemy) = (Hero(), Enemy());
        // Of the two links only Damage is known, and it must still work: 1000 attack against 1000
        // HP leaves 0. The other entry has no known link at all and is passed over.
        var mixed = new SkillEffectJsonBase { IsTemporary = true, Effects = [Link("Damage"), Link("Nonsense")] };

        Use(hero, enemy, Entry(new SkillEffectJsonBase { Effects = [Link("Nonsense")] }), Entry(mixed));

        Assert.Equal(0, enemy.Data.NowHp);
        ExpectError("Unknown SkillEffectBase class. class = Nonsense");
    }

    /// <summary>Replaces the holder's status by what the suspend file makes of it.</summary>
    private static void Resume(BattleCharacter holder)
    {
        var status = holder.Data.NowOwnEffectReact[0];
        var restored = SavedEffect.Read(DataJson.ReadObject(SavedEffect.Write(status).ToString()))!;
        // The file does not say who holds the status, so it has to be told before it is used
        // again.
        restored.SetReceiverData(holder.Data);
        holder.Data.NowOwnEffectReact.Remove(status);
        holder.Data.NowOwnEffectReact.Add(restored);
    }
}
