using Quillfen.Engine;

namespace Quillfen.Desktop;

/// <summary>Hides objects that only help while a template is being laid out.</summary>
public sealed class DisappearInEditor : Component
{
    [Fill(Optional = true)] public List<SceneObject> DisappearObjects { get; set; } = [];

    protected override void OnStarted() => DisappearObjects.ForEach(helper => helper.ActiveSelf = false);
}
