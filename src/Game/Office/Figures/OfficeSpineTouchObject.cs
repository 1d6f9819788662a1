namespace Quillfen.Game.Office.Spine;

/// <summary>The invisible button over a character, with the present's marker. Its parent is the middle of the floor.</summary>
public sealed class OfficeSpineTouchObject : Component
{
    [Fill] public Button SpineTouchButton { get; set; } = null!;

    /// <summary>The marker.</summary>
    [Fill] public SceneObject ItemObject { get; set; } = null!;

    public OfficeSpineTouchModel? SpineTouchModel { get; private set; }

    public void Init(OfficeSpineTouchModel model, Vector2 point)
    {
        SpineTouchModel = model;
        Place.Position = point * Screen.PixelsPerUnit;
        Object.ActiveSelf = true;
    }

    public void Refresh(bool canEarnReward)
    {
        SpineTouchModel?.DrawReward = canEarnReward;
        ItemObject.ActiveSelf = canEarnReward;
    }

    protected override void OnCreated() => SpineTouchButton.OnTap(this, () => SpineTouchModel?.OnClickAction(this) ?? Task.CompletedTask);
}
