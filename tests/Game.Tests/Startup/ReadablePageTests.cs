/*
 * Reads a small HTML page into a flat list of blocks and compares it with the order of the source.
 * Style and script text must vanish, and relative addresses must be completed from the page's own
 * address.
 */
using Quillfen.Game.Startup;
using Xunit;

namespace Quillfen.Tests;

public sealed class ReadablePageTests
{
    private const string Page = """
        <html><head><title>News</title><style>p { color: red }</style></head><body>
        <script>alert(1)</script>
        <h1>Open <b>today</b></h1>
        <p>First line<br>second
           line with a <a href="more.html">way on</a>.</p>
        <ul><li>One</li><li><a href="https://example.org/two">Two</a></li></ul>
        <div><img src="/picture.png" alt="A street"><a href="javascript:alert(2)">Trap</a></div>
        </body></html>
        """;

    [Fact]
    public void WhatCanBeReadComesInItsOrderWithWholeAddresses()
    {
        var page = ReadablePage.Read(Page, "http://127.0.0.1/pages/news.html");
        Assert.Equal("News", page.Title);
        // A link inside a paragraph stays in its text and follows once more as a block of its own.
        // Line breaks in the source become one space and only br gives a new line. The javascript
        // link keeps its words but loses its address.
        Assert.Equal(
            [
                new(PagePart.Heading, "Open today"),
                new(PagePart.Paragraph, "First line\nsecond line with a way on."),
                new(PagePart.Link, "way on", "http://127.0.0.1/pages/more.html"),
                new(PagePart.Paragraph, "・One"),
                new(PagePart.Link, "Two", "https://example.org/two"),
                new(PagePart.Picture, "A street", "http://127.0.0.1/picture.png"),
                new(PagePart.Paragraph, "Trap"),
            ],
            page.Blocks);
    }
}
