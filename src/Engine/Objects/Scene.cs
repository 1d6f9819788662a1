namespace Quillfen.Engine;

/// <summary>A loaded scene: a name and its root objects in order.</summary>
public sealed class Scene(string name)
{
    internal List<SceneObject> RootList { get; } = [];

    public string Name { get; } = name;

    public IReadOnlyList<SceneObject> Roots => RootList;

    public bool IsLoaded { get; internal set; } = true;

    public override string ToString() => Name;
}
