/*
 * Checks how JsonArguments turns loosely written JSON values into typed ones. With puts the value
 * of each test row under "key" and names the window that error messages mention.
 */
using Xunit;

namespace Quillfen.Tests;

public sealed class JsonArgumentsTests
{
    [Theory]
    [InlineData("7")]
    [InlineData("'7'")]
    public void NumbersMayBeWrittenAsText(string value) => Assert.Equal(7, With(value).Read<int>("key"));

    [Theory]
    [InlineData("2")]
    [InlineData("'2'")]
    [InlineData("'Female'")]
    public void EnumerationsComeByNumberOrName(string value) => Assert.Equal(Gender.Female, With(value).Read<Gender>("key"));

    /// <summary>
    /// A list may be an array, a text that contains one, or an array of texts with one object each.
    /// Null and an empty object, plain or as text, give an empty list.
    /// </summary>
    [Theory]
    [InlineData("[{objectId: 5}]", "5")]
    [InlineData("'[{objectId: 5}]'", "5")]
    [InlineData("['{objectId: 5}', '{objectId: 6}']", "5 6")]
    [InlineData("'null'", "")]
    [InlineData("'{}'", "")]
    [InlineData("{}", "")]
    [InlineData("null", "")]
    public void ListsComeInEveryFormThatTheFactoriesWrite(string value, string ids) =>
        Assert.Equal(ids, string.Join(' ', With(value).Read<List<Reward>>("key").Select(reward => reward.GetObjectId())));

    [Theory]
    [InlineData("'null'")]
    [InlineData("{}")]
    [InlineData("null")]
    public void NothingGivesTheFallback(string value)
    {
        // The caller's fallback comes back unchanged, for a reference as for a number.
        Assert.Null(With(value).Read<Reward?>("key", null));
        Assert.Equal(3, With(value).Read("key", 3));
    }

    /// <summary>
    /// When a string is asked for, the text is not parsed, so "null" is no missing value here.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("[1]")]
    public void ATextThatLooksLikeJsonStaysText(string name) => Assert.Equal(name, With($"'{name}'").Read<string>("key"));

    /// <summary>
    /// In turn: a key that is absent, a text that is no number and a text that only begins like
    /// JSON.
    /// </summary>
    [Theory]
    [InlineData("7", "other")]
    [InlineData("'seven'", "key")]
    [InlineData("'{broken'", "key")]
    public void AFaultNamesWindowAndKey(string value, string key) => Assert.Contains(
        $"\"{key}\" of SomeWindow", Assert.Throws<ArgumentException>(() => With(value).Read<int>(key)).Message);

    /// <summary>
    /// Json.NET accepts the bare key and the single quotes, which keeps the test rows readable.
    /// </summary>
    private static JsonArguments With(string value) => new(JObject.Parse($"{{ key: {value} }}"), "SomeWindow");
}
