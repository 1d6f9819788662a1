namespace Quillfen.Game.UI;

/// <summary>A row with one line of text.</summary>
public class OnlyTextCellView : CellView
{
    [Fill(Optional = true)] public Text? Title { get; set; }

    public void SetData(string title)
    {
        if (Title != null)
        {
            Title.Value = title;
        }
    }
}
