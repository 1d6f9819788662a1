/*
 * Checks when the damage of a skill lands in relation to its cut-in. HitCounter stands in as the
 * player: it publishes a SkillEmitMessage per hit and notes the enemy's HP right after. Effects
 * are split into groups, one for each hit, and groups that no hit has released land when the
 * cut-in is over or missing. The enemy starts with 1000 HP, so the noted numbers show which groups
 * have landed.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Skills land with the hits of their cut-ins, or where these would have played.</summary>
public class CutinTests : BattleTest
{
    [Theory]
    [InlineData("one hit", "900 | ended 700")]
    [InlineData("four hits", "900 800 700 700 | ended 700")]
    [InlineData("missing", "| ended 700")]
    public void EveryHitLandsWhateverTheTimelineHas(string address, string expected)
    {
        var (hero, enemy) = (Hero(attack: 100), Enemy());
        // Three groups of 100 damage each. One hit releases the first, to 900, and the other two
        // follow at the end, to 700. A fourth hit finds nothing left and 700 stays.
        var skill = Skill(Target.Enemy, Once("Damage", group: 1), Once("Damage", group: 2), Once("Damage", group: 3));
        skill.Cutin.Add(new SkillCutin { CutinFilename = address });
        var player = new HitCounter(enemy);
        Battle.TimelineModel.Player = player;
        Battle.Subscribe();

        Use(hero, enemy, skill);

        Assert.Equal(expected, string.Join(" ", [.. player.Seen, "|", "ended", enemy.Data.NowHp]));
    }

    [Theory]
    [InlineData("opening|one hit", "opening:1000 one hit:1000 900 two hits:800 600 600")]
    [InlineData("missing|one hit", "missing:1000 one hit:1000 900 two hits:800 600 600")]
    [InlineData("opening|missing", "opening:1000 missing:1000 two hits:800 600 600")]
    public void AFollowUpBeginsOnceItsSkillHasLanded(string cutins, string expected)
    {
        // Worth 200 percent of the hero's 100 attack. It must start from 800, after both groups of
        // the first skill, even where only one hit or none released them. Its own first hit leaves
        // 600, and the second has nothing more to release.
        var followUp = Skill(Target.Enemy, Once("Damage", new { value = 200 }));
        followUp.Cutin.Add(new SkillCutin { CutinFilename = "two hits" });
        var (hero, enemy) = (Hero(attack: 100, skills: [followUp]), Enemy());
        var skill = Skill(Target.Enemy, Once("Damage", group: 1), Once("Damage", group: 2), Once("OwnAttack"));
        skill.Cutin.AddRange(cutins.Split('|').Select(address => new SkillCutin { CutinFilename = address }));
        var player = new HitCounter(enemy) { NotesStarts = true };
        Battle.TimelineModel.Player = player;
        Battle.Subscribe();
        var ends = 0;
        using var ended = Messenger.Subscribe<SkillCutinPlayMessage>(_ => ends++);

        Use(hero, enemy, skill);

        Assert.Equal(expected, string.Join(" ", player.Seen));
        // Two cut-ins of the skill and one of the follow-up; a missing one is counted as well.
        Assert.Equal(3, ends);
    }

    [Theory]
    [InlineData(1, 60)]
    [InlineData(0, 100)]
    [InlineData(0, 60, 40)]
    public void OnlyWhoStillStandsShowsThePinch(int shown, params int[] blows)
    {
        var (hero, enemy) = (Hero(), Enemy());
        Mount((enemy.GetFigureBaseFilename() + "_skin1", ""));
        var player = new HitCounter(enemy);
        Battle.TimelineModel.Player = player;

        // The values are percentages of the hero's 1000 attack against 1000 HP. A blow of 60
        // leaves 400 and shows the pinch once. With 60 and then 40 the enemy falls, so the low HP
        // in between must not show it.
        Use(hero, enemy, [.. blows.Select((blow, hit) => Once("Damage", new { value = blow }, group: hit + 1))]);

        Assert.Equal(shown, player.Pinches);
    }

    private sealed class HitCounter(BattleCharacter enemy) : ICutinPlayer
    {
        public List<object> Seen { get; } = [];

        public bool NotesStarts { get; init; }

        public int Pinches { get; private set; }

        public Task<bool> Play(BattleCutin cutin)
        {
            var address = cutin.Entity.Address;
            if (NotesStarts)
            {
                Seen.Add($"{address}:{enemy.Data.NowHp}");
            }

            // An address not listed here, such as "opening", plays without a hit and still returns
            // true; only "missing" returns false.
            var hits = address switch { "one hit" => 1, "two hits" => 2, "four hits" => 4, _ => 0 };
            for (var hit = 0; hit < hits; hit++)
            {
                Messenger.Publish(new SkillEmitMessage());
                // Read straight after publishing, so the damage must already be dealt when Publish
                // returns.
                Seen.Add(enemy.Data.NowHp);
            }

            return Task.FromResult(address != "missing");
        }

        public Task PlayDamaged(BattleCharacter character)
        {
            Pinches++;
            return Task.CompletedTask;
        }
    }
}
