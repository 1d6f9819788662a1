/*
 * Plays whole battles without a screen to check how hard a roguelike run is. The constructor takes
 * the team of a run in mid-battle and keeps it as JSON, together with the stops of the run. Play
 * builds one battle from them, and ShareOfWins averages many such battles over a row of seeds. As
 * chance hangs on the seed alone, the measured shares are the same at each run of the tests.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Event.Roguelike;
using Quillfen.LocalServer.Content;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The grown player's first team, of levels 47 to 60, on auto-play with skills picked by chance.</summary>
public sealed class RunBalanceTests : MapTest
{
    private const int Times = 40;

    private readonly string _team;
    private readonly List<List<RoguelikeFight>> _stops;

    public RunBalanceTests()
    {
        StartWithRun(inBattle: true);
        var node = Run(() => RoguelikeAPIConnector.GetSaveData(1))!.NowNodeId;
        _team = DataJson.Write(Run(() => RoguelikeAPIConnector.ResumeBattleEvent(1, node,
            new RogueBattleEvent { BattleEventId = 1 }))!.Team!);
        _stops = GameContent.Load(Content).Roguelike.Stops;
    }

    /// <summary>
    /// Sorted, so that a seeded shuffle starts from a fixed order, and built anew at each read, so
    /// that shuffling one copy in place leaves the next untouched.
    /// </summary>
    private static int[] AllSkills => [.. UnexploredSupportSkillMaster.GetAllSkills().Select(skill => skill.BaseSkillId).Order()];

    private RoguelikeFight Boss => _stops[^1].Single();

    [Fact]
    public void AGrownTeamReachesTheBossAndNeedsItsSkillsThere()
    {
        // The index of a stop is also the number of skills won on the way to it: none at the
        // first, two at the third.
        for (var stop = 0; stop < _stops.Count - 1; stop++)
        {
            Assert.All(_stops[stop], fight => Assert.Equal(1, ShareOfWins(fight, skills: stop, times: 3)));
        }

        Assert.InRange(ShareOfWins(Boss, skills: _stops.Count - 1, Times), 0.8, 1);
        Assert.InRange(ShareOfWins(Boss, skills: 0, Times), 0, 0.3);
    }

    [Fact]
    public void EverySupportSkillChangesTheCourseOfABattle()
    {
        var without = Outcomes([]).ToList();
        // Equal seeds must give equal battles first, or a difference below could be mere chance.
        Assert.Equal(without, Outcomes([]));
        Assert.All(AllSkills, skill => Assert.False(Outcomes([skill]).SequenceEqual(without), SkillMaster.Find(skill)!.Name));

        IEnumerable<string> Outcomes(int[] skills) => Enumerable.Range(1, 10).Select(seed => Play(Boss, skills, seed))
            .Select(end => $"{end.NowTurn.Value} {end.GetNowView()} {string.Join(' ', end.GetAllCharacter().Select(one => one.Data.NowHp))}");
    }

    private double ShareOfWins(RoguelikeFight fight, int skills, int times) => Enumerable.Range(1, times).Average(seed =>
    {
        var won = AllSkills;
        new Random(seed).Shuffle(won);
        return Play(fight, won[..skills], seed).TeamList.Any(hero => hero.IsAlive) ? 1 : 0;
    });

    private BattleDataHolder Play(RoguelikeFight fight, int[] skills, int seed)
    {
        var battle = (BattleQuestEvent)QuestEvent.CreateEvent(fight.Battle)!;
        (battle.Team, battle.EndCondition) = (DataJson.Read<UserBattleTeam>(_team), []);
        // The skills are added to a team read afresh from the JSON, so they do not pile up from
        // battle to battle.
        battle.Team.Member.ForEach(hero => hero.PassiveSkillIds!.AddRange(skills));
        return new BattleDriver(battle, seed).Run();
    }
}
