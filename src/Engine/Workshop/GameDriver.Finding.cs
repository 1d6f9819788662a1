using System.Numerics;

namespace Quillfen.Engine.Workshop;

public sealed partial class GameDriver
{
    /// <summary>Waits for a visible object of that name, or one that shows that text.</summary>
    public SceneObject WaitFor(string nameOrText, SceneObject? within = null)
    {
        SceneObject? found = null;
        WaitUntil(() => (found = Find(nameOrText, within)) is not null, $"'{nameOrText}'");
        return found!;
    }

    public bool Sees(string nameOrText, SceneObject? within = null) => FindAll(nameOrText, within).Count > 0;

    /// <summary>Prefers what a finger can reach to what is covered, and then a name to a text.</summary>
    public SceneObject? Find(string nameOrText, SceneObject? within = null)
    {
        var found = FindAll(nameOrText, within);
        return found.Find(CanReach) ?? found.FirstOrDefault();
    }

    /// <summary>All visible objects of that name, then those that show that text.</summary>
    public List<SceneObject> FindAll(string nameOrText, SceneObject? within = null) =>
    [
        .. Visible(within is null ? host.Scenes.AllRoots().Reverse() : [within])
            .Where(at => at.Name == nameOrText || at.Get<IReadable>()?.ShownText == nameOrText)
            .OrderBy(at => at.Name != nameOrText),
    ];

    /// <summary>The components of that class on all visible objects.</summary>
    public IEnumerable<T> FindAll<T>()
        where T : Component => Visible(host.Scenes.AllRoots()).Select(at => at.Get<T>()).OfType<T>();

    /// <summary>The row, or other component, around a text or name: <c>Tap("Visit", RowOf&lt;FriendRow&gt;("ほのか"))</c>.</summary>
    public SceneObject RowOf<T>(string nameOrText)
        where T : Component
    {
        SceneObject? row = null;
        WaitUntil(() => (row = Rows().OrderBy(at => !CanReach(at)).FirstOrDefault()) is not null,
            $"a {typeof(T).Name} with '{nameOrText}'");
        return row!;

        IEnumerable<SceneObject> Rows() => FindAll(nameOrText).Select(at => at.FindAbove<T>()?.Object).OfType<SceneObject>();
    }

    /// <summary>Whether a finger on the middle of the object touches it, a part of it, or what it lies on.</summary>
    public bool CanReach(SceneObject wanted)
    {
        if (!wanted.IsAlive || !wanted.IsActive)
        {
            return false;
        }

        var point = ScreenPoint(wanted);
        var hit = point == Vector2.Clamp(point, Vector2.Zero, Screen.Size) ? host.Picture.HitTest(point)?.Object : null;
        return hit is not null && (IsInside(hit, wanted) || IsInside(wanted, hit));
    }

    /// <summary>The middle of an object as a screen point.</summary>
    public static Vector2 ScreenPoint(SceneObject at) => ScreenPoint(at, new Vector2(0.5f));

    /// <summary>These objects and all below them, but for what is hidden or faded out.</summary>
    public static IEnumerable<SceneObject> Visible(IEnumerable<SceneObject> objects) => objects
        .Where(at => at.IsActive && at.Get<CanvasGroup>() is not { Opacity: <= 0 })
        .SelectMany(at => Visible(at.Children).Prepend(at));

    /// <summary>A point of an object as a screen point; 0 0 is its lower left corner, 1 1 the upper right.</summary>
    public static Vector2 ScreenPoint(SceneObject at, Vector2 share)
    {
        var place = at.Place;
        var point = place.ToWorld((share - place.Pivot) * place.Extent);
        return at.FindAbove<Canvas>() is not null ? Screen.FromCanvas(point)
            : Camera.Main?.WorldToScreen(point) ?? Screen.FromCanvas(point * Screen.PixelsPerUnit);
    }

    /// <summary>Whether one object is the other, or lies anywhere below it in the tree.</summary>
    public static bool IsInside(SceneObject? inner, SceneObject outer)
    {
        for (; inner is not null; inner = inner.Parent)
        {
            if (inner == outer)
            {
                return true;
            }
        }

        return false;
    }
}
