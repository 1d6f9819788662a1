/*
 * Walks the scene roots depth first and writes one line per object, indented two spaces per level.
 * GameDriver puts the whole tree into its timeout errors, while Inspector takes single lines for
 * an object and its ancestors.
 */
using System.Text;

namespace Quillfen.Engine.Workshop;

/// <summary>The object tree as text: for failing tests and for looking into a running game.</summary>
public static class TreeText
{
    public static string Of(GameHost host, bool withHidden = false)
    {
        var text = new StringBuilder();
        foreach (var root in host.Scenes.AllRoots())
        {
            Write(text, root, 0, withHidden);
        }

        return text.ToString();
    }

    public static string Line(SceneObject at)
    {
        var names = string.Join(" ", at.Components.Select(component => component.GetType().Name));
        var shown = at.Get<IReadable>() is { ShownText.Length: > 0 } readable ? $" \"{readable.ShownText}\"" : "";
        return $"{(at.ActiveSelf ? "" : "(hidden) ")}{at.Name} [{names}]{shown}";
    }

    private static void Write(StringBuilder text, SceneObject at, int depth, bool withHidden)
    {
        // Returning before the children are visited leaves out the whole subtree of a hidden
        // object, even children that are active themselves.
        if (!withHidden && !at.ActiveSelf)
        {
            return;
        }

        text.Append(' ', depth * 2).AppendLine(Line(at));
        foreach (var child in at.Children)
        {
            Write(text, child, depth + 1, withHidden);
        }
    }
}
