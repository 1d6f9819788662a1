/*
 * Works on one parsed node at a time, adding placings and FitContent to its children so that every
 * instance gets them; a StackLayout takes precedence over a ScrollArea.
 */
namespace Quillfen.Engine;

/// <summary>In a row, column or scroll, an element without an explicit size is sized to its content.</summary>
internal static class TemplateAutoSize
{
    public static void Apply(TemplateNode node)
    {
        if (node.Components.Contains(typeof(StackLayout)))
        {
            node.Children.FindAll(child => !child.HasSize).ForEach(FitStacked);
        }
        else if (node.Components.Contains(typeof(ScrollArea)) && node.Children is [{ HasSize: false } content, ..] && IsMeasured(content))
        {
            // Just the first child counts as the scrolled content, and only its height is fitted.
            content.Add<FitContent>(nameof(FitContent.FitsHeight), true);
        }
    }

    private static void FitStacked(TemplateNode child)
    {
        // Queued here and run by Make for each instance, after the placings already in the list.
        child.Placing.Add(place => place.PutTopLeft(0, 0, 0, 0));
        if (IsMeasured(child))
        {
            child.Add<FitContent>(nameof(FitContent.FitsWidth), true);
        }
    }

    private static bool IsMeasured(TemplateNode node) => node.Components.Exists(component => component.IsAssignableTo(typeof(IMeasured)));
}
