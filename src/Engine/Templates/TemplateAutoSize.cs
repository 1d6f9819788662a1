namespace Quillfen.Engine;

/// <summary>In a row or column, an element without an explicit size is sized to its content.</summary>
internal static class TemplateAutoSize
{
    public static void Apply(TemplateNode node)
    {
        if (!node.Components.Contains(typeof(StackLayout)))
        {
            return;
        }

        foreach (var child in node.Children.Where(child => !child.HasSize))
        {
            child.Placing.Add(place => place.PutTopLeft(0, 0, 0, 0));
            if (child.Components.Exists(component => component.IsAssignableTo(typeof(IMeasured))))
            {
                child.Add<FitContent>(nameof(FitContent.FitsWidth), true);
            }
        }
    }
}
