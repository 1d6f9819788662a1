namespace Quillfen.Game.Framework;

/// <summary>Shows the text for a key set from code; an unknown key leaves the current text unchanged.</summary>
public class TypesetTextSetter : Component
{
    [Fill(Optional = true)] public string TextKey { get; set; } = "";
    [Fill(Optional = true)] public Text? Text { get; set; }

    private Text? Label => Text ??= Object.Get<Text>();

    public string GetText() => TextKey.Length == 0 ? "" : GameText.Get(TextKey);

    public void ChangeTextKey(string key)
    {
        TextKey = key;
        Redraw();
    }

    protected override void OnEnabled() => Redraw();

    private void Redraw()
    {
        if (Label is { } label && GetText() is { Length: > 0 } text)
        {
            label.Value = text;
        }
    }
}
