namespace Quillfen.Game.UI;

/// <summary>An item that the player holds, with its description and count.</summary>
public class UserItemDescriptionBanner : Component
{
    [Fill] public ItemIconObject ItemIconObject { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text Num { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;

    /// <summary>The key of a format text with a placeholder for the count.</summary>
    [Fill] public string PossessionsTextFormat { get; set; } = "";

    public int Itemid { get; private set; }

    public virtual Task Draw(UserItem item)
    {
        Itemid = item.ItemId;
        (Title.Value, Description.Value) = (item.Name, item.Description);
        SetValue(item.Value);
        ItemIconObject.CreateIcon(item.ItemId);
        return Task.CompletedTask;
    }

    public void SetValue(int value) => Num.Value = GameText.Get(PossessionsTextFormat, value);
}
