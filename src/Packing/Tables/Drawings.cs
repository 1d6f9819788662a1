using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>What the drawing of somebody already says: name, element and trade are written there only.</summary>
internal static class Drawings
{
    /// <summary>All characters of a folder, each with what its drawing knows.</summary>
    public static List<T> Characters<T>(this TableSources sources, string folder) where T : Recipe =>
        [.. sources.Files(folder, "*.json").Select(file => Read<T>(sources, file)).OfType<T>()];

    private static T? Read<T>(TableSources sources, string file) where T : Recipe
    {
        var id = Path.GetFileNameWithoutExtension(file);
        if (sources.Read(file) is not JObject json)
        {
            return null;
        }

        // The player's own character has a drawing for each body.
        var drawing = id == "player" ? [] : sources.Object($"characters/recipes/{id}.json");
        Complete(json, drawing, typeof(CharacterRecipe).IsAssignableFrom(typeof(T)));
        var recipe = sources.Recipe<T>(json, id);
        if (recipe is CharacterRecipe character && drawing["dyes"] is JArray dyes)
        {
            character.Dyes = sources.Numbered<DyeRecipe>(dyes);
        }

        return recipe;
    }

    private static void Complete(JObject json, JObject drawing, bool hasTrade)
    {
        json["name"] ??= drawing["name"]?.DeepClone();
        json["element"] ??= drawing["element"]?.DeepClone();
        if (hasTrade)
        {
            json["job"] ??= drawing["trade"]?.DeepClone();
            json["build"] ??= drawing["companion"] is null ? drawing["body"]?.DeepClone() : "companion";
        }
    }
}
