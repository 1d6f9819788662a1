namespace Quillfen.Game.Utility;

/// <summary>For the lists in which a component keeps the rows or icons that it has made.</summary>
public static class ViewLists
{
    public static void DestroyAndClear(this List<SceneObject> views)
    {
        views.ForEach(view => view.Destroy());
        views.Clear();
    }

    /// <summary>Destroys each view's whole object.</summary>
    public static void DestroyAndClear<T>(this List<T> views) where T : Component
    {
        views.ForEach(view => view.Object.Destroy());
        views.Clear();
    }
}
