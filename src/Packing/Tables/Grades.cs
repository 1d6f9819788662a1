using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>
/// A list of numbers where one is expected gives each grade its own; the last one serves all further grades.
/// </summary>
internal static class Grades
{
    public static JToken Pick(JToken value, int grade) =>
        value is JArray { Count: > 0 } list ? list[Math.Min(grade, list.Count - 1)] : value;

    /// <summary>The same for a key of an effect. Keys that end in "Ids" are lists themselves.</summary>
    public static JToken Pick(JProperty key, int grade) =>
        IsGraded(key) ? Pick(key.Value, grade) : key.Value;

    /// <summary>The last grade in which a skill still changes.</summary>
    public static int LastOf(SkillRecipe skill) => skill.Do.Descendants().OfType<JProperty>().Where(IsGraded)
        .Select(key => key.Value).Append(skill.View).OfType<JArray>()
        .Select(list => list.Count - 1).DefaultIfEmpty(0).Max();

    private static bool IsGraded(JProperty key) => !key.Name.EndsWith("Ids", StringComparison.Ordinal);
}
