namespace Quillfen.Utility;

/// <summary>Helpers for engine objects, shared by many screens.</summary>
public static class UniUtility
{
    /// <summary>The scene that holds the component: the owner of its assets and the receiver of its window messages.</summary>
    public static string GetSceneName(Component component) => component.SceneName;

    /// <summary>
    /// Loads a sprite into the image and completes when it is shown. The image's latest request wins; a failed load
    /// fails the await and leaves the image unchanged.
    /// </summary>
    public static Task SetFigure(Image image, string address, Component requester, bool neverUnload = false)
    {
        image.TryPicture(address);
        return ResourceLoader.Load<Sprite>(address, requester, neverUnload);
    }

    /// <summary>Destroys the scene objects in a list and skips other elements; the list itself is not changed.</summary>
    public static void AllDestroy<T>(IReadOnlyList<T> list)
    {
        for (var index = list.Count - 1; index >= 0; index--)
        {
            (list[index] as SceneObject)?.Destroy();
        }
    }

    /// <summary>Rolls against a percentage. 99 always succeeds, because the roll is from 0 to 98.</summary>
    public static bool PercentCalculation(int percent) => Chance.Range(0, 99) < percent;

    public static T IntToEnum<T>(int number) where T : struct, Enum => (T)Enum.ToObject(typeof(T), number);

    /// <summary>Whether the index is out of range or its element is null.</summary>
    public static bool IsNullOrOutOfRange<T>(IReadOnlyList<T> list, int index) =>
        index < 0 || index >= list.Count || list[index] is null;

    /// <summary>Lets touches pass through an object and all its descendants.</summary>
    public static void DisableRaycastForChildren(SceneObject from) => SetTouchable(from, false);

    public static void EnableRaycastForChildren(SceneObject from) => SetTouchable(from, true);

    /// <summary>Converts a world position to a canvas's local coordinates.</summary>
    public static Vector2 GetRectPositionFromWorldPosition(Camera camera, Vector2 world, Canvas canvas) =>
        canvas.Place.ToLocal(Screen.ToCanvas(camera.WorldToScreen(world)));

    public static Vector2 GetWorldPositionFromRectPosition(Place rect) => Screen.ToCanvas(rect.WorldPosition);

    public static Vector2 GetScreenPositionFromWorldPosition(Camera camera, Vector2 world) => camera.WorldToScreen(world);

    public static Vector2 GetWorldPositionFromScreenPosition(Camera camera, Vector2 screen) =>
        camera.ScreenToWorld(screen);

    public static void SetNumber(Text label, int number)
    {
        label.Object.ActiveSelf = true;
        label.SetNumber(number);
    }

    public static void DisableText(Text label)
    {
        label.Value = "";
        label.Object.ActiveSelf = false;
    }

    public static string MergeText(string[] texts) => string.Concat(texts);

    public static List<T> DeepClone<T>(List<T> list) => DataJson.Read<List<T>>(DataJson.Write(list));

    public static T GetRandom<T>(IReadOnlyList<T> list) => list[Chance.Range(0, list.Count)];

    /// <summary>Shuffles the list in place.</summary>
    public static IList<T> Shuffle<T>(IList<T> list)
    {
        for (var rest = list.Count; rest > 1;)
        {
            var chosen = Chance.Range(0, rest--);
            (list[chosen], list[rest]) = (list[rest], list[chosen]);
        }

        return list;
    }

    private static void SetTouchable(SceneObject from, bool touchable)
    {
        foreach (var graphic in from.FindAll<Graphic>(includeHidden: true))
        {
            graphic.IsTouchable = touchable;
        }
    }
}
