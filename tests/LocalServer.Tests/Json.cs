using Newtonsoft.Json;

namespace Quillfen.Tests;

internal static class Json
{
    /// <summary>Compares values. To Assert.Equal every number and text is an empty list, and equal to any other.</summary>
    public static void Same(JToken? expected, JToken? actual) => Assert.Equal(Write(expected), Write(actual));

    public static string Write(JToken? token) => token?.ToString(Formatting.None) ?? "nothing";
}
