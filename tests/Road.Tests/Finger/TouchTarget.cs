using Quillfen.Engine.Workshop;

namespace Quillfen.Tests;

/// <summary>Something on the screen that a finger can touch now.</summary>
/// <param name="Place">The scene and the window in which it lies, "Add_Home/MessageWindow".</param>
/// <param name="Text">The first words on it.</param>
internal sealed record TouchTarget(SceneObject Object, Vector2 Point, string Place, string Text)
{
    public string Name => Object.Name;

    public Button? Button => Object.Get<Button>();

    public override string ToString() => $"{Name}{(Text.Length > 0 ? $" \"{Text}\"" : "")} in {Place}";

    /// <summary>In the order of the object tree, so the same screen always gives the same list.</summary>
    public static List<TouchTarget> FindAll(GameHost host) =>
    [
        .. from at in GameDriver.Visible(host.Scenes.Open.Append(host.Scenes.Kept).SelectMany(scene => scene.Roots))
           where at.Components.Any(component => component is IClickHandler && component.IsActive)
               && at.Get<Control>() is null or { IsUsable: true }
           let point = GameDriver.ScreenPoint(at)
           where point == Vector2.Clamp(point, Vector2.Zero, Screen.Size) && Clicked(host.Picture.HitTest(point)?.Object) == at
           select new TouchTarget(at, point, PlaceOf(host, at), TextOf(at)),
    ];

    /// <summary>The open scenes with the window on top of each.</summary>
    public static string PlacesOf(GameHost host) =>
        string.Join("+", host.Scenes.Open.Select(PlaceOf).Where(place => place != "Main_Menu"));

    private static SceneObject? Clicked(SceneObject? from)
    {
        while (from is not null && !from.Components.Any(component => component is IClickHandler && component.IsActive))
        {
            from = from.Parent;
        }

        return from;
    }

    private static string PlaceOf(GameHost host, SceneObject at)
    {
        var window = at.FindAbove<WindowBase>()?.GetType().Name ?? at.FindAbove<Canvas>()?.Object.Name;
        var root = at;
        while (root.Parent is not null)
        {
            root = root.Parent;
        }

        var scene = host.Scenes.Open.FirstOrDefault(open => open.Roots.Contains(root))?.Name ?? "everywhere";
        return $"{scene}/{window}";
    }

    private static string PlaceOf(Scene scene)
    {
        var top = scene.Roots.Select(root => root.Find<WindowManager>()?.Top).FirstOrDefault(top => top is not null);
        return top is null ? scene.Name : $"{scene.Name}/{top.Get<WindowBase>()?.GetType().Name ?? top.Name}";
    }

    private static string TextOf(SceneObject at)
    {
        var text = GameDriver.Visible([at]).Select(part => part.Get<IReadable>()?.ShownText)
            .FirstOrDefault(text => text is { Length: > 0 }) ?? "";
        return text.Replace('\n', ' ') is { Length: > 24 } longText ? longText[..24] : text;
    }
}
