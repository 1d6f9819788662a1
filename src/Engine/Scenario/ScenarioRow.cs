using System.Globalization;
using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>A line of a scenario: a command with up to six arguments, and a text where somebody speaks.</summary>
public sealed record ScenarioRow
{
    [JsonProperty("command")]
    public string Command { get; init; } = "";

    [JsonProperty("text")]
    public string Text { get; init; } = "";

    /// <summary>Book, label and number of the row, for error messages.</summary>
    [JsonIgnore]
    public string Place { get; init; } = "";

    [JsonProperty("arg1")]
    private string? Arg1 { get; init; }

    [JsonProperty("arg2")]
    private string? Arg2 { get; init; }

    [JsonProperty("arg3")]
    private string? Arg3 { get; init; }

    [JsonProperty("arg4")]
    private string? Arg4 { get; init; }

    [JsonProperty("arg5")]
    private string? Arg5 { get; init; }

    [JsonProperty("arg6")]
    private string? Arg6 { get; init; }

    /// <summary>An argument by its number from 1 to 6, empty when the row does not have it.</summary>
    public string this[int number] => number switch
    {
        1 => Arg1,
        2 => Arg2,
        3 => Arg3,
        4 => Arg4,
        5 => Arg5,
        6 => Arg6,
        _ => throw new ArgumentOutOfRangeException(nameof(number), number, "A row has six arguments"),
    } ?? "";

    /// <summary>A required argument, as a string, number or boolean.</summary>
    public T Need<T>(int number) => this[number].Length > 0
        ? Read<T>(number)
        : throw new ScenarioException(this, $"the argument {number} is missing");

    public T Or<T>(int number, T otherwise) => this[number].Length > 0 ? Read<T>(number) : otherwise;

    private T Read<T>(int number)
    {
        try
        {
            return (T)Convert.ChangeType(this[number], typeof(T), CultureInfo.InvariantCulture);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            throw new ScenarioException(this, $"'{this[number]}' is no {typeof(T).Name}");
        }
    }
}

/// <summary>An error in a scenario, with the row's location.</summary>
public sealed class ScenarioException(ScenarioRow row, string message) : Exception($"{row.Place} ({row.Command}): {message}")
{
    /// <summary>Without the location.</summary>
    public string Reason => $"{row.Command}: {message}";
}
