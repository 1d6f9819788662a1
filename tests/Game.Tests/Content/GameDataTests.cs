/*
 * Checks the sample game's content as the packer builds it. The sources must build without
 * problems, and the finished tables must agree with each other: status ids, the numbers in skill
 * texts, and the icons of boss quests. The last test goes the other way: it copies the sources to
 * a temporary folder, plants one mistake and expects a message that names its place. FindProblems
 * serves both the clean and the broken sources, while the table tests read the shared
 * SampleGame.Data and must leave it unchanged.
 */
using System.Text.RegularExpressions;
using Quillfen.Packing;
using Quillfen.Packing.Checks;
using Quillfen.Packing.Tables;
using Xunit;

namespace Quillfen.Tests;

public partial class GameDataTests
{
    /// <summary>
    /// Goes in front of a broken skill's name, so that number and icon are there and do not add
    /// complaints of their own.
    /// </summary>
    private const string Known = "{ \"number\": 4999, \"icon\": \"slash\", ";

    [Fact]
    public void TheSourcesHaveNoProblems() => Assert.Empty(FindProblems(SampleGame.Sources));

    [Fact]
    public void NoPassingStatusCanReplaceAHiddenTrait()
    {
        var effects = SampleGame.Data.Tables["SkillEffectMaster"].SelectTokens("$..skillEffectJson").ToList();
        var passing = effects.Where(effect => !(bool)effect["isImmediate"]! && !(bool)effect["persistence"]!).Select(StatusOf);
        var traits = effects.Where(effect => (bool)effect["persistence"]! && !(bool)effect["isDisplayPersistenceStatus"]!).Select(StatusOf);
        // Without this, a query that matched no traits would make the next assertion pass on
        // nothing.
        Assert.NotEmpty(traits);
        Assert.Empty(traits.Intersect(passing));

        static int StatusOf(JToken effect) => (int)effect["statusId"]!;
    }

    [Fact]
    public void ASkillTellsTheNumbersOfItsEffects()
    {
        var (skills, effects) = (SampleGame.Data.Tables["SkillMaster"], SampleGame.Data.Tables["SkillEffectMaster"]);
        Assert.All(skills.SelectTokens("$.*"), skill =>
        {
            // Uses that depend on a condition entry are left out, so the text is held to what the
            // skill does without one.
            var uses = skill["effects"]!.Where(use => (int)use["conditionEntityId"]! == 0)
                .Select(use => (Use: use, Effect: effects[(string)use["skillEffectId"]!]!["skillEffectJson"]!)).ToList();
            var text = (string)skill["description"]!;
            var known = uses.SelectMany(one => NumbersOf(one.Use, one.Effect)).ToHashSet();
            // From text to data: each told number needs a source. "40%カット" holds if 60 is known,
            // and "3つ以上" if 2 is.
            Assert.DoesNotContain(Told(text), one => !IsTrue(one.Number, one.Unit, known));

            // From data to text: turns and chances must be told. The remainder turns a chance of
            // 100 into 0, which the filter below drops, so a certain effect need not name its
            // chance, while 30 stays 30. Effects with a Wait are exempt.
            var limits = uses.Where(one => one.Effect.SelectToken("$..[?(@.class == 'Wait')]") is null)
                .SelectMany(one => new[] { (float)one.Effect["turn"]!, (float)one.Use["prob"]! % 100 });
            Assert.Empty(limits.Where(limit => limit > 0).Except(Told(text).Select(one => one.Number)));
        });

        // Collects numbers from the JSON as plain text, wherever they stand in these parts. An
        // elemental value is added once more as a gain: 168 / 1.5 gives 112, which "12%アップ"
        // matches as 100 + 12.
        static IEnumerable<float> NumbersOf(JToken use, JToken effect) =>
            new[] { use["triggerJson"], use["prob"], effect["effects"], effect["turn"], effect["trigger"] }
                .SelectMany(part => Told(part?.ToString() ?? "")).Select(one => one.Number)
                .Concat(effect.SelectTokens("$.effects[?(@.class == 'ElementMultAdd')].parameter.value").Select(GainOf));

        // An advantage is 150% without any help.
        static float GainOf(JToken points) => (float)points / 1.5f;

        static IEnumerable<(float Number, string Unit)> Told(string text) =>
            TellingPattern.Matches(text).Select(one => (float.Parse(one.Groups[1].Value), one.Groups[2].Value));

        // Most effects hold what is left of a value in percent. The first skill is number 0; more than 2 are at least 3.
        static bool IsTrue(float number, string unit, HashSet<float> known) => unit switch
        {
            "%カット" => known.Contains(100 - number),
            "%アップ" => known.Contains(number) || known.Contains(100 + number),
            "%ダウン" => known.Contains(number) || known.Contains(100 - number),
            "倍" => known.Contains(number) || number == 2,
            "つめの技" or "つ以上" => known.Contains(number - 1),
            _ => known.Contains(number),
        };
    }

    /// <summary>
    /// The empty last alternative lets a number without a listed unit match too, with "" as its
    /// unit. The sign is not part of the match, so -20 counts as 20.
    /// </summary>
    [GeneratedRegex(@"(\d+(?:\.\d+)?)(%カット|%アップ|%ダウン|倍|つめの技|つ以上|)")]
    private static partial Regex TellingPattern { get; }

    [Fact]
    public void AQuestAgainstABossShowsItsFace()
    {
        foreach (var quest in SampleGame.Data.Tables["QuestMaster"].Values<JProperty>().Select(row => row!.Value))
        {
            var bosses = SampleGame.Data.Server["quests"][$"{quest["questId"]}"]!.SelectTokens("$.events[*].enemies[?(@.isBoss==true)].resourceName").ToList();
            // A quest without bosses passes; with several, the face of one of them is enough.
            Assert.True(bosses.Count == 0
                || bosses.Exists(boss => $"icon_{boss}_h01" == (string?)quest["iconFilename"]), (string?)quest["questName"]);
        }
    }

    [Theory]
    [InlineData("""{ "name": "x", "do": [{ "Damge": 100 }] }""", "there is no effect \"Damge\"")]
    [InlineData("""{ "name": "x", "do": [{ "Damage": { "valeu": 1 } }] }""", "Damage has no \"valeu\"")]
    [InlineData("""{ "name": "x", "do": [{ "ViewStock": 5, "ChangeAgi": 3, "turns": 1 }] }""", "must be alone in its status")]
    [InlineData("""{ "name": "x", "do": [{ "RemoveGainViewStock": 5, "turns": 2 }] }""", "counts no turns")]
    [InlineData("""{ "name": "x", "on": "Death", "do": [{ "ChangeView": 5 }] }""", "who has fallen receives nothing")]
    [InlineData("""{ "name": "x", "on": "Debuffed", "do": [{ "Cure": 1 }] }""", "Cure finds nothing to act on")]
    [InlineData("""{ "name": "x", "to": "FromAll", "do": [{ "Damage": 100 }] }""", "nobody can aim the skill x")]
    [InlineData("""{ "name": "x", "colour": "red" }""", "colour")]
    public void AMistakeIsNamedWithItsPlace(string skill, string expected)
    {
        var root = Directory.CreateTempSubdirectory();
        try
        {
            var sources = new Sources(root.FullName);
            Copy(SampleGame.Sources.Content, sources.Content);
            File.WriteAllText(sources.In("tables/skills/learned.json"),
                "{\n\n\"broken\": " + skill.Replace("{ \"name\"", Known + "\"name\"") + "\n}");
            // Other problems may turn up as well, since this file now holds the broken skill
            // alone; just one line may contain the expected words.
            var problem = Assert.Single(FindProblems(sources), line => line.Contains(expected));
            Assert.StartsWith("content/tables/skills/learned.json(3): ", problem);
        }
        finally
        {
            root.Delete(recursive: true);
        }
    }

    private static IReadOnlyList<string> FindProblems(Sources sources)
    {
        var data = GameData.Build(sources);
        // Runs on the built data and before the lines are read, so that the result covers both
        // steps.
        ContentCheck.CheckRules(sources, data);
        return data.Problems.Lines;
    }

    private static void Copy(string from, string to)
    {
        // A folder that the build comes to need must be added here, or the mistake tests will run
        // on incomplete sources.
        foreach (var folder in new[] { "tables", "texts", "scenarios", "characters/recipes" })
        {
            foreach (var file in Directory.GetFiles(Path.Combine(from, folder), "*", SearchOption.AllDirectories))
            {
                var target = Path.Combine(to, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.Copy(file, target);
            }
        }
    }
}
