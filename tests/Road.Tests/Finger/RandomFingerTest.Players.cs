using Quillfen.Desktop;
using Quillfen.LocalServer.Players;

namespace Quillfen.Tests;

// Whose game a seed plays, and on what line.
public abstract partial class RandomFingerTest
{
    private const int SeedsPerNewcomer = 6, SeedsPerSlowLine = 4, QuestsOfTheStory = 32, QuestsADay = 3;
    private const double LongestDelay = 3, LongDelay = 10;

    /// <summary>Without a birthday, so that the store asks for it, and with a hero whose own quest waits to open its skill tree.</summary>
    private const string Changes = """{ "age": null, "heroes": { "102": { "limitBreaks": 1 } } }""";
    private const int HeroWithQuest = 1026;

    /// <summary>Those whom the grown player lacks. With them every present of a character is a duplicate.</summary>
    private const string Everybody = """
        {
          "heroes": { "104": { "rank": 6 }, "110": { "rank": 6 }, "116": { "rank": 6 }, "119": { "rank": 6 }, "124": { "rank": 6 } },
          "sidekicks": { "214": { "rank": 6 }, "216": { "rank": 6 }, "217": { "rank": 6 } }
        }
        """;
    private const int Plenty = 9999;

    private static bool IsOnSlowLine(int seed) => seed % SeedsPerSlowLine == 0;

    /// <summary>The newcomers of successive seeds stand one quest further each, from the first to the end of the story.</summary>
    private void StartAs(int seed)
    {
        if (seed % SeedsPerNewcomer > 0)
        {
            Start(changes: ChangesFor(seed));
            return;
        }

        var won = seed / SeedsPerNewcomer % (QuestsOfTheStory + 1);
        Start("new", new JObject { ["story"] = won, ["daysPlayed"] = 1 + (won / QuestsADay) }.ToString());
    }

    private static string ChangesFor(int seed)
    {
        var changes = JObject.Parse(Changes);
        if (seed % 2 == 0)
        {
            var items = PlayerRecipe.Read(Path.Combine(Sources.Content, "players"), GameSandbox.GrownPlayer, null).Items!.Keys;
            changes.Merge(JObject.Parse(Everybody));
            changes["items"] = JObject.FromObject(items.ToDictionary(id => id, _ => Plenty));
        }

        return changes.ToString();
    }

    private static TimeSpan ThrowDelay(Random dice) =>
        TimeSpan.FromSeconds(dice.Next(10) == 0 ? LongDelay : LongestDelay * dice.NextDouble());
}
