namespace Quillfen.Engine;

/// <summary>A label on a small panel that grows with its text, in one of the theme's tag styles.</summary>
[Element("tag", On = [typeof(Panel)], With = [typeof(FitContent)], Content = nameof(Key), Sets = ["FitsWidth=true", "FitsHeight=true"])]
public sealed class Tag : Text
{
    private const float Side = 8;
    private const float Height = 26;

    public Tag()
    {
        Role = "note";
        LineHeight = Height;
        Align = Align.Middle;
        Padding = new Edges(Side, 0, Side, 0);
    }

    /// <summary>"plain", "lit", "cherry", "leaf", "velvet", "shortage".</summary>
    [StyleName("panel.tag")]
    public string Kind { get; set; } = "plain";

    protected override void OnCreated()
    {
        if (Object.Get<Panel>() is { } panel)
        {
            panel.Look = "tag." + Kind;
        }

        base.OnCreated();
    }
}
