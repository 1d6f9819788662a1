/*
 * Statuses are put on one or two characters, a one-off effect removes or copies some of them, and
 * the ids or turns that remain are compared. GiveStatuses builds the common set of five, and
 * GetStatuses reads it back as a sorted string. The particle test instead puts a recording Model
 * on the hero and watches what its statuses show and take away.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Removing and copying statuses, and what is seen of them.</summary>
public class StatusTransferTests : EffectTest
{
    /// <summary>Buffs 1 to 3, of which the first cannot be dispelled, a debuff 4 and a system effect 5.</summary>
    [Theory]
    [InlineData("RemoveBuff", "{value: 1}", "1 3 4 5")]
    [InlineData("RemoveBuff", "{value: 9}", "1 4 5")]
    [InlineData("RemoveBuff", "{value: 1, isForce: true}", "2 3 4 5")]
    [InlineData("RemoveBuff", "{}", "1 2 3 4 5")]
    [InlineData("Cure", "{value: 9}", "1 2 3 5")]
    [InlineData("Cure", "{value: 9, target: 3}", "1 2 4 5")]
    [InlineData("RemoveSystemEffect", "{value: 9}", "1 2 3 4")]
    public void StatusesAreRemovedByTypeOrId(string name, string parameter, string left)
    {
        // The user stays without statuses and the other character holds the set. A value of 1
        // takes buff 2, since 1 can't be dispelled without isForce, and a value above the number
        // of matches takes those there are. A target picks by id, so Cure can remove buff 3;
        // without a value nothing goes.
        var (hero, other) = (Hero(), Hero());
        GiveStatuses(other);

        Use(hero, other, Once(name, Json(parameter), Target.Team));

        Assert.Equal(left, GetStatuses(other));
    }

    [Theory]
    [InlineData("CopyBuff", "{value: 1}", "2")]
    [InlineData("CopyBuff", "{value: 2, isForce: true}", "1 2")]
    [InlineData("CopyDeBuff", "{value: 9}", "4")]
    [InlineData("CopyDeBuff", "{value: 9, target: 5}", "5")]
    public void CopiesKeepTheTurnsThatAreLeft(string name, string parameter, string copied)
    {
        var (hero, other) = (Hero(), Hero());
        // The two effects work in opposite directions: CopyBuff brings statuses from the target to
        // the user, CopyDeBuff hands the user's own to the target.
        var (from, to) = name == "CopyBuff" ? (other, hero) : (hero, other);
        GiveStatuses(from);
        // One turn passes before the copy, from 3 to 2, so that a copy with the turns left can be
        // told from one that starts afresh.
        foreach (var status in from.Data.NowOwnEffectReact)
        {
            status.ElapseTurn();
        }

        Use(hero, other, Once(name, Json(parameter), Target.Team));

        Assert.Equal(("1 2 3 4 5", copied), (GetStatuses(from), GetStatuses(to)));
        // Assert.All passes on an empty list; the comparison above has already made sure that
        // something was copied. The receiver must be the new holder, not the one copied from.
        Assert.All(to.Data.NowOwnEffectReact, status => Assert.Equal((2, to), (status.NowTurnValue, status.Receiver)));
    }

    /// <summary>Everybody's is given for 4 turns; the copied one has 2 left.</summary>
    [Theory]
    [InlineData(3, 3)]
    [InlineData(1, 2)]
    public void ACopyReplacesOnlyWhatHasFewerTurnsLeft(int own, int left)
    {
        var (hero, other) = (Hero(), Hero());
        // Both characters get the same entry, and CanDuplicate = false lets a holder keep just one
        // of it, so the copy has to compete with what the hero has.
        var entry = Status("NoneEffect", null, turn: 4, change: record => record.CanDuplicate = false);
        foreach (var (holder, turns) in new[] { (hero, own), (other, 2) })
        {
            // A negative extension shortens the 4 turns: -1 leaves 3, -2 leaves 2, -3 leaves 1.
            // The copy with 2 loses to 3 and replaces 1.
            Give(holder, entry).ExtensionTurn(turns - 4);
        }

        Use(hero, other, Once("CopyBuff", new { value = 1 }, Target.Team));

        Assert.Equal([left], hero.Data.NowOwnEffectReact.Select(status => status.NowTurnValue));
    }

    [Fact]
    public void ParticlesStayOnTheFigureAsLongAsTheirStatus()
    {
        var model = new Model();
        var hero = Hero();
        hero.Animation.Model = model;
        Use(hero, hero, Status("ParticleStatus", new { address = "snow" }, Target.Own));
        Use(hero, hero, Status("ParticleStatus", new { address = "rain" }, Target.Own));
        Assert.Equal(["snow", "rain"], model.Particles);

        hero.Data.RemoveEffect(hero.Data.NowOwnEffectReact[0]);
        Assert.Equal(["rain"], model.Particles);

        // The wound takes the full 1000 HP. Falling and coming back must leave no particles
        // behind, even those of a status that nobody removed by hand.
        Wound(hero, 1000);
        hero.Resurrection(50);
        Assert.Empty(model.Particles);
    }

    /// <summary>
    /// Sorting makes the result independent of the order in which the statuses are held.
    /// </summary>
    private static string GetStatuses(BattleCharacter character) =>
        string.Join(' ', character.Data.NowOwnEffectReact.Select(status => status.StatusId).Order());

    private void GiveStatuses(BattleCharacter character)
    {
        StatusType[] types =
            [StatusType.Buff, StatusType.Buff, StatusType.Buff, StatusType.DeBuff, StatusType.SystemEffect];
        for (var id = 1; id <= types.Length; id++)
        {
            // The type is recorded before the status is given, as Give isn't told here that 4 is a
            // debuff and 5 a system effect. Ids start at 1, hence the index of id - 1.
            StatusMaster.SetData(new StatusMaster { StatusId = id, StatusType = types[id - 1] });
            Give(character, "NoneEffect", change: record => (record.StatusId, record.CanDispel) = (id, id != 1));
        }
    }

    /// <summary>
    /// ShowParticles adds the address and returns a handle whose disposal takes it out again, so
    /// the list mirrors what is visible at the moment. The other members do nothing or give a
    /// neutral answer.
    /// </summary>
    private sealed class Model : IBattleModel
    {
        public List<string> Particles { get; } = [];

        public IDisposable ShowParticles(string address)
        {
            Particles.Add(address);
            return Disposable.Create(() => Particles.Remove(address));
        }

        public void SetAnimation(AnimationPattern pattern, bool loop) { }

        public void AddAnimation(AnimationPattern pattern, bool loop) { }

        public bool HasAnimation(AnimationPattern pattern) => false;

        public void SkinChange(bool damaged) { }

        public void SetMaterialOutlineColor(OutlineColor color) { }

        public void SetActive(bool isActive) { }

        public Task Dissolve() => Task.CompletedTask;

        public void ReverseDissolve() { }
    }
}
