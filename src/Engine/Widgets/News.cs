using System.Numerics;

namespace Quillfen.Engine;

/// <summary>A red notification badge: a number, or a plain dot. A count of 0 hides it. A tap on it is one on what lies below.</summary>
[Element("news", On = [typeof(Panel)], With = [typeof(FitContent)], Sets = ["FitsWidth=true", "Look=news", "IsTouchable=false"])]
public sealed class News : Text
{
    private const int Most = 99;
    private const float DotSize = 20;
    private const float Height = 28;

    public News()
    {
        Role = "note";
        Align = Align.Middle;
        Padding = new Edges(9, 0, 9, 0);
    }

    public int Count
    {
        get;
        set
        {
            field = value;
            ShowCount();
        }
    } = -1;

    public override Vector2 Measure(float width) =>
        Count < 0 ? new Vector2(DotSize) : new Vector2(Math.Max(Height, base.Measure(width).X), Height);

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowCount();
    }

    private void ShowCount()
    {
        if (Count > Most)
        {
            Value = $"{Most}+";
        }
        else if (Count > 0)
        {
            SetNumber(Count);
        }

        if (IsCreated)
        {
            Object.ActiveSelf = Count != 0;
        }
    }
}
