/*
 * Listens to the paid and the free balance separately but ignores the emitted value and counts
 * both anew, so a change in either redraws the full sum.
 */
namespace Quillfen.Game.Home;

/// <summary>The sparks that the player has, paid and free together.</summary>
public sealed class EtherDrawer : Component
{
    public const int EtherId = ItemIds.Ether;
    public const int FreeEtherId = ItemIds.FreeEther;

    [Fill] public Text EtherValue { get; set; } = null!;

    protected override void OnStarted()
    {
        UserItem.Find(EtherId).ReactiveValue.Subscribe(_ => Draw()).AddTo(this);
        UserItem.Find(FreeEtherId).ReactiveValue.Subscribe(_ => Draw()).AddTo(this);
    }

    private void Draw() => EtherValue.SetNumber(UserItem.CountEther());
}
