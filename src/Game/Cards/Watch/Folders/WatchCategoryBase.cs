namespace Quillfen.Game.Character.Detail;

/// <summary>A folder at the top level. The button at its foot hides the interface, and a tap on the stage brings it back.</summary>
public abstract class WatchCategoryBase : WatchButtonViewBase
{
    [Fill] public List<SceneObject> HideUIs { get; set; } = [];
    [Fill] public Button BackGroundRayCaster { get; set; } = null!;

    public virtual void HideUI() => HideUIs.ForEach(part => part.ActiveSelf = false);

    public void AppearUI() => HideUIs.ForEach(part => part.ActiveSelf = true);

    protected override void OnCreated()
    {
        base.OnCreated();
        BackButton.OnTap(this, HideUI);
        BackGroundRayCaster.OnTap(this, AppearUI);
    }
}
