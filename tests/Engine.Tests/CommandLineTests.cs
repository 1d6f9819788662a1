using System.Globalization;
using Xunit;

namespace Quillfen.Engine.Tests;

public class CommandLineTests
{
    private static readonly CommandLine<(int Port, string Data)> Line = new("the help", new Dictionary<string, Func<(int, string), string, (int, string)>>
    {
        ["--port"] = (options, value) => (int.Parse(value, CultureInfo.InvariantCulture), options.Item2),
        ["--data"] = (options, value) => (options.Item1, value),
    });

    [Fact]
    public void EachNameTakesTheValueBehindIt() =>
        Assert.Equal((80, "--port"), Line.Read((1, ""), ["--data", "--port", "--port", "80"]));

    [Theory]
    [InlineData("--bogus", "'--bogus' is not known\nthe help")]
    [InlineData("--data here --bogus there", "'--bogus' is not known\nthe help")]
    [InlineData("--port 80 --data", "--data needs a value\nthe help")]
    [InlineData("--port many", "--port can't be 'many'")]
    public void WhatIsWrongIsNamed(string line, string complaint) =>
        Assert.StartsWith(complaint, Assert.Throws<ArgumentException>(() => Line.Read((1, ""), line.Split(' '))).Message);
}
