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
        var skill = Skill(Target.Enemy, Once("Damage", group: 1), Once("Damage", group: 2), Once("Damage", group: 3));
        skill.Cutin.Add(new SkillCutin { CutinFilename = address });
        var player = new HitCounter(enemy);
        Battle.TimelineModel.Player = player;
        Battle.Subscribe();

        Use(hero, enemy, skill);

        Assert.Equal(expected, string.Join(" ", [.. player.Seen, "|", "ended", enemy.Data.NowHp]));
    }

    private sealed class HitCounter(BattleCharacter enemy) : ICutinPlayer
    {
        public List<object> Seen { get; } = [];

        public Task<bool> Play(BattleCutin cutin)
        {
            var hits = cutin.Entity!.Address switch { "one hit" => 1, "four hits" => 4, _ => 0 };
            for (var hit = 0; hit < hits; hit++)
            {
                Messenger.Publish(new SkillEmitMessage());
                Seen.Add(enemy.Data.NowHp);
            }

            return Task.FromResult(hits > 0);
        }

        public Task PlayDamaged(BattleCharacter character) => Task.CompletedTask;
    }
}
