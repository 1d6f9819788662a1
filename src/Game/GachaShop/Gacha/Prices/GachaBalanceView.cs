using System.Globalization;

namespace Quillfen.Game.Gacha;

/// <summary>One line of a confirmation: an item, how many the player has, and how many the draw would leave.</summary>
public sealed class GachaBalanceView : Component
{
    [Fill] public Image UserItemIcon { get; set; } = null!;
    [Fill] public Text HaveValueTitle { get; set; } = null!;
    [Fill] public Text HaveValue { get; set; } = null!;

    /// <param name="spent">0 shows the plain count.</param>
    public void Draw(int itemId, int spent)
    {
        var item = UserItem.Find(itemId);
        HaveValueTitle.Value = GameText.Get("UI_HAVING_ANYTHING", item.Name);
        HaveValue.Value = string.Format(
            CultureInfo.InvariantCulture, spent > 0 ? "{0:N0}→{1:N0}" : "{0:N0}", item.Value, item.Value - spent);
        if (item.Master is { } master)
        {
            UniUtility.SetFigure(UserItemIcon, master.GetIconFilename(), this).Forget();
        }
    }
}
