using System.Text;

namespace Quillfen.Game.Event;

/// <summary>An end date on a portal, with the names of everything that ends then.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PortalDisplayTerm
{
    public const string LineBreak = "<br>";

    /// <summary>In characters.</summary>
    public const int OneLineLength = 18;

    [JsonProperty("keys")] public List<string> TermPartsKey { get; set; } = [];
    [JsonProperty("endAt")] public DateTimeOffset EndAt { get; set; }

    /// <summary>The names joined by slashes. A line breaks after a slash, never inside a name.</summary>
    public string GetTitleName()
    {
        var title = new StringBuilder();
        var lineLength = 0;
        foreach (var (index, key) in TermPartsKey.Index())
        {
            var part = GameText.Get(key);
            if (index > 0)
            {
                title.Append('/');
                if (++lineLength + part.Length > OneLineLength)
                {
                    title.Append(LineBreak);
                    lineLength = 0;
                }
            }

            title.Append(part);
            lineLength += part.Length;
        }

        return title.ToString();
    }
}
