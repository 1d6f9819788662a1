namespace Quillfen.Game.Home;

/// <summary>One of the server's banners: a picture and where a tap on it leads.</summary>
/// <param name="Target">A web address, or the name of a scene.</param>
/// <param name="Transition">The scene's argument.</param>
public sealed record HomeBanner(string Address, HomeBanner.TransitionType Type, string Target, JObject? Transition)
{
    public enum TransitionType { OpenWebView, SceneTransition, OpenBrowser }

    /// <summary>Null when the entry is malformed.</summary>
    public static HomeBanner? Read(JToken entry)
    {
        if (entry is not JObject banner || banner["info"] is not JObject info
            || TextOf(banner["class"]) is not { } name || !Enum.GetNames<TransitionType>().Contains(name))
        {
            return null;
        }

        var type = Enum.Parse<TransitionType>(name);
        var target = TextOf(info[type == TransitionType.SceneTransition ? "sceneName" : "url"]);
        return TextOf(banner["address"]) is { } address && target is not null
            ? new HomeBanner(address, type, target, info["transition"] as JObject)
            : null;
    }

    private static string? TextOf(JToken? token) => token is JValue { Value: string { Length: > 0 } text } ? text : null;
}
