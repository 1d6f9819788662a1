using Quillfen.Packing.Tables;
using Xunit;

namespace Quillfen.Tests;

public class GameDataTests
{
    private const string Known = "{ \"number\": 4999, \"icon\": \"slash\", ";

    [Fact]
    public void TheSourcesHaveNoProblems() => Assert.Empty(SampleGame.Data.Problems);

    [Fact]
    public void NoPassingStatusCanReplaceAHiddenTrait()
    {
        var effects = SampleGame.Data.Tables["SkillEffectMaster"].SelectTokens("$..skillEffectJson").ToList();
        var passing = effects.Where(effect => !(bool)effect["isImmediate"]! && !(bool)effect["persistence"]!).Select(StatusOf);
        var traits = effects.Where(effect => (bool)effect["persistence"]! && !(bool)effect["isDisplayPersistenceStatus"]!).Select(StatusOf);
        Assert.NotEmpty(traits);
        Assert.Empty(traits.Intersect(passing));

        static int StatusOf(JToken effect) => (int)effect["statusId"]!;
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
        var content = Directory.CreateTempSubdirectory();
        try
        {
            Copy(SampleGame.Folder, content.FullName);
            File.WriteAllText(Path.Combine(content.FullName, "tables/skills/learned.json"),
                "{\n\n\"broken\": " + skill.Replace("{ \"name\"", Known + "\"name\"") + "\n}");
            var problem = Assert.Single(GameData.Build(content.FullName).Problems, line => line.Contains(expected));
            Assert.StartsWith("content/tables/skills/learned.json(3): ", problem);
        }
        finally
        {
            content.Delete(recursive: true);
        }
    }

    private static void Copy(string from, string to)
    {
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
