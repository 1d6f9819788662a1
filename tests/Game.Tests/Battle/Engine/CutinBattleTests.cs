/*
 * Plays sample battles twice from the same seed, once without a cut-in player and once with
 * Timelines, and compares what comes out. Equip runs as a callback of SampleBattles.Play and gives
 * the skills their cut-ins, or none. Play turns the end, the counters and the HP into text, so two
 * courses can be compared as strings.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>What is seen of a battle does not change its course.</summary>
public class CutinBattleTests : GameTest
{
    /// <summary>
    /// As a number of hits it makes the loop in Timelines.Play run zero times and the result false.
    /// Zero hits also publish nothing, but count as played.
    /// </summary>
    private const int Missing = -1;
    private const int Battles = 200;

    private readonly SampleBattles _sample;

    // Not a field initializer: that would load the tables before the base class resets them.
    public CutinBattleTests() => _sample = new(SampleGame.Data);

    /// <summary>Every skill has an opening and a deed, each with so many hits.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(Missing, 1)]
    [InlineData(0, Missing)]
    [InlineData(0, 0)]
    [InlineData(0, 4)]
    public void ABattleEndsTheSameWayWithAndWithoutItsCutins(int openingHits, int deedHits)
    {
        var timelines = new Timelines(openingHits, deedHits);

        // Collects the seeds that differ instead of stopping at the first, so a failure lists the
        // battles to replay.
        var different = Enumerable.Range(1, Battles).Where(seed => Play(seed, null) != Play(seed, timelines)).ToList();

        Assert.Empty(different);
        // Guards against an empty proof: if the cut-ins were hardly ever asked for, both runs
        // would agree without testing anything.
        Assert.True(timelines.Asked > Battles);
    }

    private string Play(int seed, Timelines? timelines)
    {
        var battle = SampleBattles.Play(_sample.Create(seed), seed, isSaving: false, _ => Equip(timelines));
        return DataJson.Write(new
        {
            battle.End?.IsWin,
            battle.StateCallTime,
            battle.Statistics,
            View = battle.GetNowView(),
            Hp = battle.BattleCharacterDict.Values.Select(character => character.Data.NowHp),
        });
    }

    private static void Equip(Timelines? timelines)
    {
        var battle = BattleDataHolder.Instance;
        battle.TimelineModel.Player = timelines;
        string[] addresses = timelines is null ? [] : ["opening", "deed"];
        foreach (var skill in battle.BattleCharacterDict.Values.SelectMany(character => character.Skill.Skills))
        {
            // Cleared in both runs, so that cut-ins from the sample data cannot add a difference
            // of their own.
            skill.CutinEntities.Clear();
            skill.CutinEntities.AddRange(
                addresses.Select(address => new BattleSkill.CutinEntity(new SkillCutin { CutinFilename = address })));
        }
    }

    private sealed class Timelines(int openingHits, int deedHits) : ICutinPlayer
    {
        public int Asked { get; private set; }

        public Task<bool> Play(BattleCutin cutin)
        {
            Asked++;
            var hits = cutin.Entity.Address == "opening" ? openingHits : deedHits;
            for (var hit = 0; hit < hits; hit++)
            {
                Messenger.Publish(new SkillEmitMessage());
            }

            return Task.FromResult(hits != Missing);
        }

        public Task PlayDamaged(BattleCharacter character) => Task.CompletedTask;
    }
}
