using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>One kind of piece: what it is worth and how many the player holds.</summary>
public sealed class FanPieceView : Component
{
    [Fill] public ItemIconObject Icon { get; set; } = null!;
    [Fill] public Text PieceName { get; set; } = null!;
    [Fill] public Text Worth { get; set; } = null!;
    [Fill] public Text HaveValue { get; set; } = null!;

    /// <summary>Null hides the row.</summary>
    public void Draw(ItemMaster? piece)
    {
        Object.ActiveSelf = piece is not null;
        if (piece is null)
        {
            return;
        }

        Icon.CreateIcon(piece.ItemId);
        PieceName.Value = piece.Name;
        Worth.Value = GameText.Get("UI_FANS_WORTH", piece.GetFanIncreaseValue());
        HaveValue.SetNumber(UserItem.Find(piece.ItemId).Value);
    }
}
