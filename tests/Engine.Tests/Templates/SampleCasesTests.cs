/*
 * Tests how the named sample arguments of a window are read from the JSON file beside its
 * template. CasesOf writes a template and, if given, its cases into a temporary folder of the
 * test's own, then reads them back through TemplateFolder.
 */
using Quillfen.Engine.Workshop;
using Xunit;

namespace Quillfen.Tests;

public sealed class SampleCasesTests : IDisposable
{
    private readonly DirectoryInfo _screens = Directory.CreateTempSubdirectory();

    public void Dispose() => _screens.Delete(recursive: true);

    [Fact]
    public void ACaseIsFoundByItsNameAndTheFirstWithoutOne()
    {
        var cases = CasesOf("""{ "full": { "count": 9 }, "empty": { "count": 0 } }""");

        Assert.Equal(["full", "empty"], cases.Names);
        // Names keep the order of the file, and the first is the default, so "full" answers when
        // no name is given.
        Assert.Equal(9, (int?)cases.Arguments()["count"]);
        Assert.Equal(0, (int?)cases.Arguments("empty")["count"]);
        Assert.Contains("full, empty", Assert.Throws<InvalidDataException>(() => cases.Arguments("half")).Message);
    }

    [Fact]
    public void AWindowWithoutTheFileHasOneCaseWithNoArguments()
    {
        var cases = CasesOf(null);

        Assert.Empty(cases.Arguments(Assert.Single(cases.Names)));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "count": 9 }""")]
    [InlineData("""{ "full": {}, "full": {} }""")]
    public void AFaultyFileIsNamed(string json) =>
        Assert.Contains("BoxWindow.cases.json(1)", Assert.Throws<InvalidDataException>(() => CasesOf(json)).Message);

    private SampleCases CasesOf(string? json)
    {
        var room = _screens.CreateSubdirectory("home").FullName;
        File.WriteAllText(Path.Combine(room, "BoxWindow.xml"), "<ground/>");
        if (json is not null)
        {
            File.WriteAllText(Path.Combine(room, "BoxWindow.cases.json"), json);
        }

        // The folder is closed on return, yet the tests go on using the result, so SampleCases
        // must have read what it needs by then.
        using var templates = TemplateFolder.OpenFolder(_screens.FullName);
        return SampleCases.Of(templates, "BoxWindow");
    }
}
