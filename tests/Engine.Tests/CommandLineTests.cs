/*
 * Checks how a command line is read into an options record, and what the complaints say. One
 * reader serves all cases, which is harmless because its setters return changed copies of the
 * record and keep nothing.
 */
using System.Globalization;
using Xunit;

namespace Quillfen.Engine.Tests;

public class CommandLineTests
{
    private static readonly CommandLine<Options> Line = new("the help", new Dictionary<string, Func<Options, string, Options>>
    {
        ["--port"] = (options, value) => options with { Port = int.Parse(value, CultureInfo.InvariantCulture) },
        ["--data"] = (options, value) => options with { Data = value },
    });

    /// <summary>
    /// The first "--port" stands where the value of "--data" belongs and is taken as plain text;
    /// only the second is read as a name, with 80 behind it.
    /// </summary>
    [Fact]
    public void EachNameTakesTheValueBehindIt() =>
        Assert.Equal(new Options(80, "--port"), Line.Read(new Options(), ["--data", "--port", "--port", "80"]));

    [Theory]
    [InlineData("--bogus", "'--bogus' is not known\nthe help")]
    [InlineData("--data here --bogus there", "'--bogus' is not known\nthe help")]
    [InlineData("--port 80 --data", "--data needs a value\nthe help")]
    [InlineData("--port many", "--port can't be 'many'")]
    public void WhatIsWrongIsNamed(string line, string complaint) =>
        Assert.StartsWith(complaint, Assert.Throws<ArgumentException>(() => Line.Read(new Options(), line.Split(' '))).Message);

    private sealed record Options(int Port = 1, string Data = "");
}
