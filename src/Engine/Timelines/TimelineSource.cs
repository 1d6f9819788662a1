/*
 * Resolves templates in the JSON before it is read as a timeline. The copied source is merged
 * first, so that its placeholders and its own "with" values take part in the filling. Both
 * keywords are removed at the end.
 */
using Newtonsoft.Json.Linq;

namespace Quillfen.Engine;

/// <summary>Turns a timeline's file into plain data: "like" copies another timeline, "with" fills in its parameters.</summary>
public static class TimelineSource
{
    internal static JObject Resolve(AssetFile file) =>
        Resolve(file.Json<JObject>(), address => file.Beside(address, "timeline")?.Json<JObject>());

    /// <param name="find">Gives a copy of another timeline's source.</param>
    public static JObject Resolve(JObject source, Func<string, JObject?> find)
    {
        if ((string?)source["like"] is { } address)
        {
            var original = find(address);
            // Copying goes one level deep: a timeline that has "like" itself is refused.
            if (original is null || original.ContainsKey("like"))
            {
                throw new KeyNotFoundException($"'{address}' is no timeline of its own that could be copied");
            }

            // The copying timeline wins; its arrays replace whole arrays instead of being
            // appended.
            original.Merge(source, new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
            source = original;
        }

        foreach (var parameter in source["with"]?.Children<JProperty>().ToList() ?? [])
        {
            Fill(source, "{" + parameter.Name + "}", parameter.Value);
        }

        source.Remove("like");
        source.Remove("with");
        return source;
    }

    private static void Fill(JObject source, string placeholder, JToken value)
    {
        // Only a value that is the whole placeholder is replaced, not text containing it. The list
        // is needed because replacing changes the tree being walked.
        foreach (var place in source.Descendants().OfType<JValue>().Where(one => placeholder.Equals(one.Value)).ToList())
        {
            place.Replace(value.DeepClone());
        }
    }
}
