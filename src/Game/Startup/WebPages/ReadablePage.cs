/*
 * Turns HTML into a flat list of blocks. Read parses the page and sets its base address, then the
 * constructor walks the body, with ReadChildren and ReadElement calling each other down the tree.
 * They collect into two shared buffers, _text and _links, which Finish empties into Blocks. Finish
 * therefore has to run at each block boundary and once more at the end.
 */
using System.Text;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using AngleSharp.Html.Parser;

namespace Quillfen.Game.Startup;

public enum PagePart { Heading, Paragraph, Link, Picture }

/// <summary>One part of a page; links and pictures have an address.</summary>
public sealed record PageBlock(PagePart Part, string Text, string Address = "");

/// <summary>The readable content of a web page: headings, text, links and images in document order.</summary>
public sealed class ReadablePage
{
    private static readonly HashSet<string> Hidden = ["SCRIPT", "STYLE", "TEMPLATE", "NOSCRIPT", "HEAD", "SVG", "IFRAME", "FORM"];
    private static readonly HashSet<string> InLine =
        ["A", "ABBR", "B", "CODE", "EM", "I", "KBD", "LABEL", "MARK", "RUBY", "S", "SMALL", "SPAN", "STRONG", "SUB", "SUP", "TIME", "U"];

    private readonly StringBuilder _text = new();
    private readonly List<PageBlock> _links = [];

    private ReadablePage(IHtmlDocument document)
    {
        Title = document.Title ?? "";
        if (document.Body is { } body)
        {
            ReadChildren(body, PagePart.Paragraph);
        }

        // Text that follows the last block element is still in the buffer here.
        Finish(PagePart.Paragraph);
    }

    public string Title { get; }

    public List<PageBlock> Blocks { get; } = [];

    /// <param name="address">The page's URL, used to resolve relative links and images.</param>
    public static ReadablePage Read(string html, string address)
    {
        var document = new HtmlParser().ParseDocument(html);
        // A base element already in the head is kept, and the address is then not used.
        if (document.Head?.QuerySelector("base") is null && document.Head is { } head)
        {
            var root = document.CreateElement("base");
            root.SetAttribute("href", address);
            head.AppendChild(root);
        }

        return new ReadablePage(document);
    }

    /// <summary>Whether the address is a web URL, as opposed to something local to the device.</summary>
    public static bool IsPage(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is ("http" or "https");

    private void ReadChildren(INode parent, PagePart part)
    {
        foreach (var node in parent.ChildNodes)
        {
            if (node is IElement element)
            {
                ReadElement(element, part);
            }
            else if (node is IText)
            {
                Append(node.TextContent);
            }
        }
    }

    private void ReadElement(IElement element, PagePart part)
    {
        // Elements outside the HTML namespace, such as svg, can report lower-case names, hence the
        // conversion.
        if (Hidden.Contains(element.TagName.ToUpperInvariant()))
        {
            return;
        }

        switch (element)
        {
            case IHtmlImageElement picture:
                Finish(part);
                // A picture with a data: source is left out, but it still ends the text before it.
                if (IsPage(picture.Source))
                {
                    Blocks.Add(new(PagePart.Picture, picture.AlternativeText ?? "", picture.Source!));
                }
                return;
            case IHtmlBreakRowElement:
                // Append turns line breaks of the source into spaces, so a newline in the buffer
                // always comes from a break element.
                _text.Append('\n');
                return;
            case IHtmlAnchorElement link when IsPage(link.Href):
                // The children are still read below, so the link's words also stay in the
                // surrounding text.
                _links.Add(new(PagePart.Link, Tidy(link.TextContent), link.Href));
                break;
        }

        if (InLine.Contains(element.TagName))
        {
            ReadChildren(element, part);
            return;
        }

        Finish(part);
        // The kind is inherited: a div inside a heading still gives a heading.
        var own = element is IHtmlHeadingElement ? PagePart.Heading : part;
        if (element is IHtmlListItemElement)
        {
            _text.Append("・");
        }

        ReadChildren(element, own);
        Finish(own);
    }

    /// <summary>Ends a block and appends its links after it, because text cannot contain inline links.</summary>
    private void Finish(PagePart part)
    {
        // Each line is tidied separately to keep the breaks: " a  b \n c " becomes "a b\nc".
        var block = string.Join('\n', _text.ToString().Split('\n').Select(Tidy)).Trim();
        _text.Clear();
        // A list item holding only the link "News" gives the block "・News", which equals the
        // link's text without its mark, so only the link is added.
        var isOnlyLink = _links is [var only] && block.TrimStart('・') == only.Text;
        if (block.Trim('・').Length > 0 && !isOnlyLink)
        {
            Blocks.Add(new(part, block));
        }

        // A link without words, such as one around a picture, gets no block of its own.
        Blocks.AddRange(_links.Where(link => link.Text.Length > 0));
        _links.Clear();
    }

    // Line breaks in the source are only spaces.
    private void Append(string words) => _text.Append(words.ReplaceLineEndings(" ").Replace('\t', ' '));

    private static string Tidy(string line) =>
        string.Join(' ', line.Split((char[])[' ', '\n', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries));
}
