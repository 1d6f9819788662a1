namespace Quillfen.Game.Home;

/// <summary>Shows how many of one item the player owns.</summary>
public class MenuItemDrawer : Component
{
    [Fill] public Text ItemValueText { get; set; } = null!;
    [Fill] public int ItemId { get; set; }

    protected override void OnStarted() =>
        UserItem.Find(ItemId).ReactiveValue.Subscribe(value => ItemValueText.SetNumber(value)).AddTo(this);
}
