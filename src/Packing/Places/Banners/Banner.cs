using Newtonsoft.Json;

namespace Quillfen.Packing.Places;

/// <summary>
/// A banner in a few words. Place is cut out around (X, Y), which comes to the middle; Plate is the colour under the title.
/// </summary>
internal sealed record Banner
{
    public string Id { get; init; } = "";
    public string Form { get; init; } = "";
    public string Place { get; init; } = "";
    public float X { get; init; }
    public float Y { get; init; }
    public float Zoom { get; init; }
    public BannerCharacter[] Characters { get; init; } = [];
    public string Kicker { get; init; } = "";
    public string Title { get; init; } = "";
    public string Until { get; init; } = "";
    public string Plate { get; init; } = "#14686a";
    public bool Rays { get; init; }

    public static IReadOnlyCollection<string> Forms { get; } = [.. BannerFormat.ByForm.Keys];

    [JsonIgnore] public BannerFormat Format => BannerFormat.ByForm[Form];

    [JsonIgnore]
    public string Address => Form switch
    {
        "home" => "ui_banner_event_" + Id,
        "event" => "ui_banner_event_questbanner_" + Id,
        "chapter" or "store" => $"banner_{Form}_{Id.Replace('-', '_')}",
        "logo" => "ui_logo_event_" + Id,
        "ground" => "ui_window_quest_" + Id,
        _ => "poster_" + Id,
    };
}

/// <summary>Somebody on a banner: the middle of the head, and its width in pixels.</summary>
internal sealed record BannerCharacter
{
    public string Id { get; init; } = "";
    public string Look { get; init; } = "neutral";
    public float X { get; init; }
    public float Y { get; init; }
    public float Head { get; init; } = 90;
}
