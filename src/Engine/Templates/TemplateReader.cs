/*
 * Turns XML into a tree of nodes by descending through ReadElement, which yields no node, one node
 * or a slot's content. ReadNode makes a node from a known element or expands a piece, then applies
 * the attributes, text and children. All nodes share one binding, which runs only after the whole
 * tree is read, so that ids may stand after their use. The current file and the place of use
 * change while a piece is read and are put back afterwards, since faults are reported from them.
 */
using System.Xml;
using System.Xml.Linq;

namespace Quillfen.Engine;

/// <summary>
/// Parses markup into nodes: resolves classes, converts values, expands pieces and binds fields to ids.
/// </summary>
internal sealed partial class TemplateReader(
    string file, Func<string, XElement?> findPiece, List<string>? faults = null, Func<string, bool>? hasAsset = null)
{
    /// <summary>
    /// Collects nodes while they are read, those of pieces and inner templates included; both entry
    /// points run it once at the end.
    /// </summary>
    private readonly TemplateBinding _binding = new();
    private string _file = file;
    /// <summary>
    /// How many pieces are being read inside one another, which stops endless nesting.
    /// </summary>
    private int _depth;

    /// <summary>Where the piece that is being read is used.</summary>
    private (string File, int Line)? _use;

    public Template Read(string name, string text)
    {
        var root = Parse(text);
        return Read(name, root, new NameScope());
    }

    /// <summary>A scene is a list of root objects that may refer to each other.</summary>
    public List<TemplateNode> ReadScene(string text)
    {
        var root = Parse(text);
        if (root.Name.LocalName != "scene")
        {
            throw Fault(root, "a scene's file starts with <scene>");
        }

        // All roots share this scope, which lets them refer to each other and makes an id unique
        // across the whole scene.
        var scope = new NameScope();
        // The list has to be complete before the binding runs, or later objects would be unknown
        // to it.
        var nodes = root.Elements().SelectMany(element => ReadElement(element, scope, PieceContent.None)).ToList();
        _binding.Run();
        return nodes;
    }

    private Template Read(string name, XElement root, NameScope scope)
    {
        // The root may turn out to be nothing when its "when" is false, which is a fault here but
        // not for a child.
        var node = ReadElement(root, scope, PieceContent.None).SingleOrDefault()
            ?? throw Fault(root, "a template has one root element");
        _binding.Run();
        return new Template(name, node);
    }

    private XElement Parse(string text)
    {
        try
        {
            // Without the line info, LineOf would give 0 for each element and faults would lose
            // their place.
            return XElement.Parse(text, LoadOptions.SetLineInfo);
        }
        catch (XmlException failure)
        {
            throw new TemplateException(_file, failure.LineNumber, failure.Message, failure);
        }
    }

    private IEnumerable<TemplateNode> ReadElement(XElement element, NameScope scope, PieceContent inside)
    {
        if (element.Name.LocalName == "slot")
        {
            // A slot makes no node of its own. The content is read into a list at once, because a
            // lazy sequence would read it again, and make new nodes, whenever it was enumerated.
            return inside.ContentFor(element.Attribute("name")?.Value).SelectMany(child => inside.ReadContent(child)).ToList();
        }

        // Parameters are put in before "when" is looked at, so that a piece can test them:
        // "home=quest" or an empty text drops the element, while any other word without "=" keeps
        // it, except "false".
        var attributes = element.Attributes().ToDictionary(a => a.Name.LocalName, a => inside.Replace(a.Value));
        if (attributes.TryGetValue("when", out var condition) && IsFalse(condition))
        {
            // Nothing below a dropped element is read, so its ids stay free and its mistakes go
            // unnoticed.
            return [];
        }

        return [ReadNode(element, attributes, scope, inside)];
    }

    /// <summary>A condition is a parameter that may be empty, or a comparison.</summary>
    private static bool IsFalse(string condition) =>
        condition is "" or "false" || (condition.Contains('=') && !TemplateValues.Truth(condition));

    private TemplateNode ReadNode(XElement element, Dictionary<string, string> attributes, NameScope scope, PieceContent inside)
    {
        var name = element.Name.LocalName;
        // A known element wins over a piece of the same name.
        var piece = ComponentClasses.FindElement(name) is null ? findPiece(name) : null;
        // ReadPiece removes the attributes that it uses as parameters. The steps below see only
        // the rest, so a parameter called "size" doesn't also place the element.
        var node = piece is null ? NewNode(element, scope) : ReadPiece(element, piece, attributes, scope, inside);
        Guarded(element, () => ReadCommon(node, attributes, scope));
        if (TemplatePlacement.Read(attributes) is { } placing)
        {
            // Added behind the default filling, or behind the placing of the piece's root, and
            // therefore wins over it.
            node.Placing.Add(placing);
        }

        node.HasSize |= TemplatePlacement.HasSize(attributes);
        foreach (var (attribute, value) in attributes)
        {
            if (!Common.Contains(attribute) && !TemplatePlacement.IsPlacing(attribute))
            {
                Guarded(element, () => SetValue(element, node, attribute, value, scope));
            }
        }

        // A piece has already handed its text and children to its parameters and slots, and its
        // root went through these steps when it was read.
        if (piece is null)
        {
            ReadWords(element, node, scope, inside);
            ReadChildren(element, node, scope, inside);
            TemplateAutoSize.Apply(node);
        }

        return node;
    }

    private TemplateNode NewNode(XElement element, NameScope scope)
    {
        var name = element.Name.LocalName;
        var known = ComponentClasses.FindElement(name);
        // A "group" is the one name that needs no entry among the elements; it starts without
        // components.
        if (known is null && name != "group")
        {
            throw Fault(element, $"there is no element or piece '{name}'");
        }

        var node = new TemplateNode { File = _file, Line = LineOf(element), Name = name, Around = scope };
        node.Placing.Add(place => place.Fill());
        foreach (var component in known?.Components ?? [])
        {
            node.Add(component, scope);
        }

        // Presets are set before the element's own attributes. Only the first "=" separates, so
        // "a=b=c" gives the member "a" the value "b=c".
        foreach (var preset in known?.Notes.Sets ?? [])
        {
            var (member, value) = (preset[..preset.IndexOf('=')], preset[(preset.IndexOf('=') + 1)..]);
            SetValue(element, node, member, value, scope);
        }

        _binding.Add(node);
        return node;
    }

    /// <summary>The inner text sets the element's content property.</summary>
    private void ReadWords(XElement element, TemplateNode node, NameScope scope, PieceContent inside)
    {
        if (TemplateText.Of(element) is { } words)
        {
            var property = ComponentClasses.FindElement(element.Name.LocalName)?.Notes.Content
                ?? throw Fault(element, $"<{element.Name.LocalName}> has no room for text");
            Guarded(element, () => SetValue(element, node, property, inside.Replace(words), scope));
        }
    }

    private void ReadChildren(XElement element, TemplateNode node, NameScope scope, PieceContent inside)
    {
        // Rich-text tags are already part of the words that ReadWords has taken.
        foreach (var child in element.Elements().Where(child => !TemplateText.IsMark(child)))
        {
            if (IsTemplate(child))
            {
                ReadInner(child, node, scope, inside);
            }
            else
            {
                node.Children.AddRange(ReadElement(child, scope, inside));
            }
        }
    }

    private static bool IsTemplate(XElement element) => element.Name.LocalName == "template";

    private void ReadInner(XElement element, TemplateNode node, NameScope scope, PieceContent inside)
    {
        var id = element.Attribute("id")?.Value ?? throw Fault(element, "an inner template needs an id");
        var content = element.Elements().SingleOrDefault() ?? throw Fault(element, "an inner template has one element");
        // A new scope keeps the ids inside apart from those around it. Only the template's own id
        // is entered in the outer scope, further down.
        var root = ReadElement(content, new NameScope(), inside).Single();
        var template = new Template($"{_file}#{id}", root);
        node.Inner.Add((id, template));
        if (!scope.TryAdd(id, template))
        {
            throw Fault(element, $"the id '{id}' stands twice");
        }
    }

    /// <summary>A piece is a file whose root &lt;piece&gt; names its parameters with their defaults.</summary>
    private TemplateNode ReadPiece(
        XElement use, XElement piece, Dictionary<string, string> attributes, NameScope scope, PieceContent outside)
    {
        // The limit is on nesting, not on the number of uses: the 21st piece inside one another
        // fails.
        if (++_depth > 20)
        {
            throw Fault(use, $"the piece '{use.Name.LocalName}' contains itself");
        }

        var parameters = piece.Attributes().ToDictionary(a => a.Name.LocalName, a => a.Value);
        // A use's attribute replaces the default of the same name, and is then used up. The names
        // are copied first, since the loop changes both dictionaries.
        foreach (var name in parameters.Keys.Where(attributes.ContainsKey).ToArray())
        {
            parameters[name] = attributes[name];
            attributes.Remove(name);
        }

        if (TemplateText.Of(use) is { } words)
        {
            // Words between the tags win over a "text" attribute, but only a piece that declares a
            // "text" parameter accepts them.
            parameters["text"] = parameters.ContainsKey("text") ? outside.Replace(words)
                : throw Fault(use, $"<{use.Name.LocalName}> has no room for text");
        }

        // Kept for the slots: their content is read while the piece's file is the current one, yet
        // it belongs to the user's file, names and parameters.
        var (useFile, useAround, inner) = (_file, _use, scope.OfPiece());
        var content = use.Elements().Where(child => !TemplateText.IsMark(child) && !IsTemplate(child));
        var inside = new PieceContent(parameters, content, child => InFile(useFile, useAround, () => ReadElement(child, scope, outside)));
        var root = piece.Elements().SingleOrDefault() ?? throw Fault(use, "a piece has one element");
        // The outermost use is kept. If page.xml uses a card that uses a frame, a fault in the
        // frame is reported at the card's line in page.xml.
        var made = InFile(use.Name.LocalName + ".xml", _use ?? (_file, LineOf(use)), () => ReadElement(root, inner, inside).Single());
        _depth--;
        var node = new TemplateNode
        {
            File = useFile,
            Line = LineOf(use),
            Name = use.Name.LocalName,
            Around = scope,
            Tag = made.Tag,
            IsHidden = made.IsHidden,
            HasSize = made.HasSize,
        };
        node.Insides.Add(inner);
        // The node has no components yet, so the root's components keep their indices, on which
        // the values and wishes taken over depend.
        node.TakeOver(made);
        foreach (var template in use.Elements().Where(IsTemplate))
        {
            ReadInner(template, node, scope, outside);
        }

        // The root was given to the binding when it was read. Its parts now belong to this node,
        // which has to stand in for it before the binding runs.
        _binding.Replace(made, node);
        return node;
    }

    /// <summary>
    /// The reading must be finished when the function returns; a lazy result would be read under
    /// the restored file name.
    /// </summary>
    private T InFile<T>(string other, (string File, int Line)? use, Func<T> read)
    {
        var before = (_file, _use);
        (_file, _use) = (other, use);
        try
        {
            return read();
        }
        finally
        {
            (_file, _use) = before;
        }
    }

    /// <summary>
    /// With a list of faults, reading goes on after the failed step and its remaining work is
    /// skipped; without one, the first fault is thrown. Faults thrown outside of it, such as for an
    /// unknown element, end the reading in either case.
    /// </summary>
    private void Guarded(XElement element, Action read)
    {
        try
        {
            read();
        }
        catch (Exception failure) when (failure is FormatException or ArgumentException or KeyNotFoundException or TemplateException)
        {
            // A template's exception already names its place, so it is passed on unchanged.
            var fault = failure as TemplateException ?? Fault(element, failure.Message);
            if (faults is null)
            {
                throw fault;
            }

            faults.Add(fault.Message);
        }
    }

    /// <summary>A piece is right in itself, so the fault lies in what its user says.</summary>
    private TemplateException Fault(XElement element, string message) => _use is var (file, line)
        ? new(file, line, $"{message} ({_file}, line {LineOf(element)})")
        : new(_file, LineOf(element), message);

    private static int LineOf(XElement element) => ((IXmlLineInfo)element).LineNumber;
}
