using System.Numerics;

namespace Quillfen.Engine;

/// <summary>Lets the object's size follow what its content measures.</summary>
public sealed class FitContent : Component, ILayout
{
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; } = true;

    /// <summary>Padding around the measured content.</summary>
    public Edges Margin { get; set; }

    public void Arrange(bool isForced)
    {
        if (Object.Get<IMeasured>() is not { } content || IsSizedByParent())
        {
            return;
        }

        var now = Place.Extent;
        var wanted = content.Measure(FitsWidth ? float.PositiveInfinity : now.X - Margin.Sum.X) + Margin.Sum;
        var fitted = new Vector2(FitsWidth ? wanted.X : now.X, FitsHeight ? wanted.Y : now.Y);
        if (fitted != now)
        {
            Place.SetExtent(fitted);
            Object.Parent?.Place.ChildrenChanged();
        }
    }

    protected override void OnEnabled() => GameHost.Current.Layout.Changed(Object);

    /// <summary>In a row or column, the parent layout measures and sizes its children.</summary>
    private bool IsSizedByParent() =>
        Object.Parent?.Get<StackLayout>() is { Enabled: true } && Object.Get<LayoutItem>() is not { IsIgnored: true };
}
