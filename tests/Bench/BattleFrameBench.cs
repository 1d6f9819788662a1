/*
 * Plays one quest battle to its end in the drawn game and reports what its frames cost. Run opens
 * the battle, Play alternates a timed step with a timed drawing, and Note collects the times in
 * the fields that Write reads afterwards, so Write has to come last.
 */
using Quillfen.Game.Battle;

namespace Quillfen.Bench;

/// <summary>
/// What the frames of a real battle cost when the processor draws them: four heroes against four opponents, with highlights.
/// </summary>
internal sealed class BattleFrameBench(DrawnGame game)
{
    private const int Quest = 105003, Seed = 7;
    /// <summary>
    /// Limit is a ratio to the yardstick picture, LongestFrame is in milliseconds.
    /// </summary>
    private const double Limit = 8, LongestFrame = 25;

    /// <summary>
    /// Indexes into a hero's skills, repeated every four turns: turn 1 takes skill 2, turn 4 skill
    /// 0 and turn 5 skill 2 again.
    /// </summary>
    private static readonly int[] SkillOfTurn = [2, 3, 1, 0];

    private readonly List<double> _frames = [];
    /// <summary>
    /// Chosen by drawing time alone, after repeats; _slowest goes by the first measured total of
    /// step and drawing.
    /// </summary>
    private (double Drawing, double Step, string What) _busiest;
    private (double Total, string What) _slowest;

    public static void Run(TextWriter output)
    {
        using var game = new DrawnGame(Seed);
        // Seeded before the battle opens, so that chance drawn while it opens comes from the same
        // sequence.
        BattleChance.Source = new Random(Seed);
        game.Driver.Await(game.Stage.Open("Main_QuestBattle", new JObject { ["questId"] = Quest }), "the battle");

        // In the game this first drawing happens behind the loading overlay.
        game.Draw();
        var bench = new BattleFrameBench(game);
        bench.Play();
        bench.Write(output);
    }

    private void Play()
    {
        var battle = BattleDataHolder.Instance;
        while (battle.End is null)
        {
            var step = game.Step(() => Command(battle));
            // The loop waits only for End, so a failed battle has to leave it by throwing.
            if (battle.Failure is { } failure)
            {
                throw new InvalidOperationException("The battle failed", failure);
            }

            Note(step, game.Draw());
        }
    }

    /// <summary>Auto-play would only ever attack. Turn by turn the heroes try highlight, sidekick, second skill and attack.</summary>
    private static void Command(BattleDataHolder battle)
    {
        if (battle.NowAttackCharacter is not { AwaitsCommand: true } hero)
        {
            return;
        }

        // Turns count from 1. A hero with fewer skills gets null here and falls back to the
        // automatic skill.
        var skill = hero.Skill.Skills.ElementAtOrDefault(SkillOfTurn[(battle.NowTurn.Value - 1) % SkillOfTurn.Length]);
        if (skill is not null && Array.Find(battle.GetAllCharacter(), one => one.IsAlive && skill.CheckTrigger(hero, one)) is { } target)
        {
            hero.ExecCommandSkill(target, skill);
        }
        else
        {
            hero.ExecAutoSkill();
        }
    }

    private void Note(double step, double drawing)
    {
        _frames.Add(step + drawing);
        if (step + drawing > _slowest.Total)
        {
            _slowest = (step + drawing, FormattableString.Invariant($"{drawing:0.0} of them drawing; {Moment()}"));
        }

        // A would-be record is drawn again and keeps its best time: with a record of 5 ms, a 9 ms
        // drawing that repeats in 4.8 does not count.
        drawing = game.Confirm(drawing, _busiest.Drawing);
        if (drawing > _busiest.Drawing)
        {
            _busiest = (drawing, step, Moment());
        }
    }

    private string Moment()
    {
        var cutin = game.Host.Scenes.FindFirst<BattleCutinPresenter>()?.NowPlayDirector?.Object.Name ?? "no cut-in";
        return $"frame {_frames.Count}, {game.Host.Picture.DrawnCount} graphics, {cutin}";
    }

    private void Write(TextWriter output)
    {
        var (yardstick, busiest) = (game.MeasureYardstick(), _busiest.Drawing + _busiest.Step);
        // Takes the upper of the two middle frames when their number is even, and needs at least
        // one frame.
        var median = _frames.Order().ElementAt(_frames.Count / 2);
        output.WriteLine(FormattableString.Invariant($"A battle of {_frames.Count} frames: {median:0.0} ms for the median frame"));
        output.WriteLine(FormattableString.Invariant($"  the busiest takes {busiest:0.0} ms ({_busiest.What})"));
        output.WriteLine(FormattableString.Invariant(
            $"  ratio {busiest / yardstick:0.0} to a half-transparent picture over the screen, {yardstick:0.00} ms (at most {Limit:0.0})"));
        output.WriteLine(FormattableString.Invariant($"  the slowest took {_slowest.Total:0.0} ms (at most {LongestFrame:0}; {_slowest.What})"));
    }
}
