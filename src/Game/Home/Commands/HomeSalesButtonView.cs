/*
 * Looks for a sales event once at the start, but checks the slots for idle ones again whenever the
 * clock reports a new time.
 */
namespace Quillfen.Game.Home;

/// <summary>Lights the sales badge while a slot is idle, and marks the button during a sales event.</summary>
public sealed class HomeSalesButtonView : Component
{
    private const int FirstEventRegion = 200, LastEventRegion = 299;

    [Fill] public SceneObject NoteButton { get; set; } = null!;
    [Fill(Optional = true)] public SceneObject? EventSalesNotice { get; set; }

    protected override void OnStarted()
    {
        // Both bounds belong to the range: a region 299 counts, a region 300 does not.
        EventSalesNotice?.ActiveSelf = RegionMaster.GetAllValues()
            .Exists(region => region.RegionId is >= FirstEventRegion and <= LastEventRegion);
        WallClock.Instance.NowReactive.Subscribe(_ => SetNote()).AddTo(this);
    }

    private void SetNote() => NoteButton.ActiveSelf = UserSalesSlotCondition.Instance.GetReleaseAllocationIds().Exists(IsIdle);

    /// <summary>
    /// A slot is idle without a job, with a SalesId of 0, or once its job has ended.
    /// </summary>
    private static bool IsIdle(int slot) => UserSales.FindByAllocationId(slot) is not { SalesId: not 0 } job || job.IsEnd();
}
