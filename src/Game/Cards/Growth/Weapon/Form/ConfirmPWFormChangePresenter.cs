/*
 * Fills the confirmation of a form change with the item and its count before and after, and wires
 * the buttons. OK sends the request and, once that has succeeded, closes the popup together with
 * the window below it. The cancel buttons share _isChanging with that path and do nothing while
 * the request runs.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Shows what a form change costs and sends it.</summary>
public sealed class ConfirmPWFormChangePresenter : Component
{
    /// <summary>The popup and the form change below it.</summary>
    private const int WindowsToClose = 2;

    private bool _isChanging;

    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public List<Button> CancelButtons { get; set; } = [];
    [Fill] public ItemIconObject ItemIcon { get; set; } = null!;
    [Fill] public Text UseItemDescription { get; set; } = null!;
    [Fill] public Text Before { get; set; } = null!;
    [Fill] public Text After { get; set; } = null!;

    public void Initialization(UserHeroCard card, UserItem item, int value)
    {
        ItemIcon.CreateIcon(item.ItemId);
        UseItemDescription.Value = $"{item.Name}×{value:N0}";
        Before.SetNumber(item.Value);
        // Nothing here checks that enough is held, so the caller has to. With 3 held and a value
        // of 1 the texts show 3 and 2.
        After.SetNumber(item.Value - value);
        OKButton.OnTap(this, () => ChangeEquip(card, new() { [item] = value }));
        CancelButtons.ForEach(button => button.OnTap(this, Cancel));
    }

    private async Task ChangeEquip(UserHeroCard card, Dictionary<UserItem, int> items)
    {
        // Set before the await, so that a cancel tapped meanwhile cannot close the popup under the
        // running request.
        _isChanging = true;
        try
        {
            await UpgradeAPIConnector.ChangeParallelWeaponForm(card, items).EndWith(this);
            WindowMessage.CreateDestroyWindowMessage(SceneName, WindowsToClose).PublishFrom(this);
        }
        finally
        {
            // Reset in the finally block, so that after a failed request, which skips the close
            // message, the cancel buttons work again.
            _isChanging = false;
        }
    }

    private void Cancel()
    {
        if (!_isChanging)
        {
            WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();
        }
    }
}
