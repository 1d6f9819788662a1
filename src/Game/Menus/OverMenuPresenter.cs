using System.Globalization;
using Quillfen.Game.Sales;
using Quillfen.Game.UI;

namespace Quillfen.Game.Menu;

/// <summary>The header: the player's rank, the sales slots and the button to get more sparks.</summary>
public sealed class OverMenuPresenter : Component
{
    [Fill] public Button EtherPlusButton { get; set; } = null!;

    /// <summary>One for each of the slots that a player can have, from slot 1 on. Those still locked are hidden.</summary>
    [Fill] public List<ProgressStatusIndicator> SalesAllocations { get; set; } = [];
    [Fill] public Text Rank { get; set; } = null!;

    public void DrawSalesAllocators()
    {
        for (var slot = 1; slot <= SalesAllocations.Count; slot++)
        {
            DrawSalesAllocator(slot);
        }
    }

    protected override void OnCreated()
    {
        UserProfile.CompletedNotificationType = [];
        Messenger.Receive<MenuMessage>()
            .Where(message => message.Type != MenuMessage.MenuType.Under)
            .Subscribe(message => Object.ActiveSelf = message.SetActive).AddTo(this);
    }

    protected override void OnStarted()
    {
        Messenger.Receive<SalesChangeMessage>().Subscribe(message => DrawSalesAllocator(message.AllocationId)).AddTo(this);

        // No message tells that a job has ended, that a slot was bought, or that a later answer has made up for a lost one.
        // A pip whose state is the same is not drawn again.
        WallClock.Instance.NowReactive.Subscribe(_ => DrawSalesAllocators()).AddTo(this);
        EtherPlusButton.OnTap(this, DisplayPurchaseWindow);
        UserProfile.Instance?.ReactiveUserRank
            .Subscribe(rank => Rank.Value = rank.ToString(CultureInfo.InvariantCulture)).AddTo(this);
    }

    private static void SetIndicatorStatus(UserSales? job, ProgressStatusIndicator indicator)
    {
        if (job is null or { SalesId: 0 })
        {
            indicator.InInitialize();
        }
        else if (job.IsEnd())
        {
            indicator.InComplete();
        }
        else
        {
            indicator.InProgress();
        }
    }

    private static void DisplayPurchaseWindow()
    {
        if (SceneManager.Instance.NowAdditiveScene is { } scene)
        {
            WindowMessage.CreateEtherPurchasePopup(scene.Name).Publish();
        }
    }

    private void DrawSalesAllocator(int slot)
    {
        if (slot >= 1 && slot <= SalesAllocations.Count)
        {
            var indicator = SalesAllocations[slot - 1];
            indicator.Object.ActiveSelf = slot <= UserSalesSlotCondition.Instance.ActiveSlotCount;
            SetIndicatorStatus(UserSales.Find(slot), indicator);
        }
    }
}
