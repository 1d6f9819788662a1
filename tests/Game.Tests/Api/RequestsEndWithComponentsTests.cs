/*
 * Scans the game's sources for statements that name an API operation in a file whose name up to
 * the first dot is that of a component class, and demands that each of them contains `.EndWith(`
 * or `.Forget()`.
 */
using System.Text.RegularExpressions;
using Xunit;

namespace Quillfen.Tests;

/// <summary>Reads the sources: the code after a request must not go on in a destroyed component.</summary>
public sealed class RequestsEndWithComponentsTests
{
    [Fact]
    public void AComponentEndsOrForgetsEveryRequest()
    {
        var components = typeof(APIServerConnector).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Component)) && type != typeof(ServerDataCacher))
            .Select(type => type.Name.Split('`')[0]).ToHashSet();
        // A match runs over line breaks but stops at the first semicolon, so the ending call has
        // to come before it.
        var toEndOfStatement = new Regex($@"\b({string.Join('|', ApiOperations.Names.Select(Regex.Escape))})\b[^;]*");
        var calls = Directory.EnumerateFiles(Path.Combine(SampleGame.Folder, "../src/Game"), "*.cs", SearchOption.AllDirectories)
            .Where(file => components.Contains(Path.GetFileName(file).Split('.')[0]))
            .SelectMany(file => toEndOfStatement.Matches(CodeOf(file)).Select(call => $"{Path.GetFileName(file)}: {call}"))
            .ToList();

        // Without this, a moved folder or renamed operations would leave nothing to check and the
        // test would still pass.
        Assert.NotEmpty(calls);
        var loose = calls.FindAll(call => !call.Contains(".EndWith(") && !call.Contains(".Forget()"));
        Assert.True(loose.Count == 0, "These need .EndWith(this):\n" + string.Join('\n', loose));
    }

    private static string CodeOf(string file) =>
        string.Join('\n', System.IO.File.ReadLines(file).Where(line => !line.TrimStart().StartsWith("//")));
}
