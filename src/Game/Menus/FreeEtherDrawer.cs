namespace Quillfen.Game.Home;

/// <summary>The sparks that the player did not pay for.</summary>
public sealed class FreeEtherDrawer : Component
{
    [Fill] public Text EtherValue { get; set; } = null!;

    protected override void OnStarted() => UserItem.Find(ItemIds.FreeEther).ReactiveValue
        .Subscribe(value => EtherValue.SetNumber(value)).AddTo(this);
}
