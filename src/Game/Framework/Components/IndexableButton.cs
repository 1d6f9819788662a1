namespace Quillfen.Tools;

/// <summary>A button that knows its index in a list and can be dimmed.</summary>
public class IndexableButton : Button
{
    public int Index { get; set; }

    [Fill(Optional = true)] public SceneObject? BlackOut { get; set; }

    public void IconBlackOut(bool isDark)
    {
        if (BlackOut != null)
        {
            BlackOut.ActiveSelf = isDark;
        }
    }
}
