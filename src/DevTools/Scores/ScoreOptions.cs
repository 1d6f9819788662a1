/*
 * Reads the command line into a quest id, a seed and the battle condition. Parse works on one list
 * and takes out each option it knows: first those with a number, then the plain switches. What
 * remains must be the quest alone, so a leftover word is how mistakes are found. Errors are thrown
 * as FormatException with a message for the user.
 */
using System.Globalization;

namespace Quillfen.DevTools;

/// <summary>The command line of ./score.</summary>
public sealed record ScoreOptions(int QuestId, int Seed, DebugBattleCondition Condition)
{
    public const string Usage = """
        ./score QUEST [options]   plays the quest's first battle again and again and writes seven tables to Score/
          --battles N        how many battles (100)
          --seed N           the same seed gives the same series (1)
          --random-team      draw the four heroes for every battle; otherwise a fixed good troupe plays
          --sidekicks        draw a sidekick for every hero
          --equipment        draw two equipment skills for every hero
          --random-enemies   fight four drawn heroes instead of the quest's enemies, and score them too
          --machine N        the number by which the chat knows this machine (1)
        Everybody has the quest's level and uses any skill that can be paid for. A battle ends with turn 10.
        With STARVALE_CHAT_URL and STARVALE_CHAT_TOKEN in the environment the series is announced and its tables are
        posted; STARVALE_CHAT_CHANNEL names the channel.
        """;

    /// <exception cref="FormatException">Its message tells what is wrong.</exception>
    public static ScoreOptions Parse(IEnumerable<string> arguments)
    {
        // A copy, because the steps below remove words from it. "12 --seed 5 --sidekicks" shrinks
        // to "12 --sidekicks" and then to "12".
        var rest = arguments.ToList();
        var (battles, machine) = (TakeNumber(rest, "--battles", 100), TakeNumber(rest, "--machine", 1));
        var seed = TakeNumber(rest, "--seed", 1);
        var condition = new DebugBattleCondition(battles, machine, timeScale: 1, isGeneticAlgorithms: false)
        {
            EnemyIsRandom = rest.Remove("--random-enemies"),
        };
        condition.SetRandomOption(rest.Remove("--random-team"), rest.Remove("--sidekicks"), rest.Remove("--equipment"));
        // This check must follow all the removals. It also catches an option given twice, since
        // only the first one is taken out.
        if (rest.Find(word => word.StartsWith('-')) is { } unknown)
        {
            throw new FormatException($"Unexpected option {unknown}.");
        }

        return rest is [var quest]
            ? new ScoreOptions(ReadNumber(quest, "The quest"), seed, condition)
            : throw new FormatException("Name one quest by its id.");
    }

    private static int TakeNumber(List<string> words, string option, int otherwise)
    {
        var index = words.IndexOf(option);
        if (index < 0)
        {
            return otherwise;
        }

        // With the option as the last word the value is null, and ReadNumber throws; so two words
        // are sure to be there for the removal.
        var number = ReadNumber(words.ElementAtOrDefault(index + 1), option);
        words.RemoveRange(index, 2);
        return number;
    }

    /// <summary>
    /// NumberStyles.None allows digits only, so signs, spaces and separators are refused, as is a
    /// number above 2147483647.
    /// </summary>
    private static int ReadNumber(string? word, string name) =>
        int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"{name} must be a number from 0 on.");
}
