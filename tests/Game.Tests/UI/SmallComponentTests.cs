/*
 * Checks small components one by one: the sprite loader, the fading texts, the button for web
 * pages and the window that asks for a new client. Each is made from a line of markup, driven for
 * a while and then read. The last test also swaps settings shared by the whole process and has to
 * put them back.
 */
using Quillfen.Game.Startup;
using Xunit;

namespace Quillfen.Tests.UI;

public class SmallComponentTests : WidgetTest
{
    [Theory]
    [InlineData("next", "next")]
    [InlineData("nowhere", "first")]
    public void AnImageChangesOnlyWhenItsSpriteLoads(string address, string shown)
    {
        // "nowhere" is not provided, so its load fails and the picture must stay "first".
        Provide("first", "next");
        var image = Make<Image>($"""<image picture="first" class="SpriteLoader" spriteAsset="{address}"/>""");
        RunUntil(() => !Host.Assets.IsLoading);
        Frame(3);
        Assert.Equal((shown, shown), (image.Picture, image.Sprite!.Name));
        if (address != shown)
        {
            // A failed load is reported twice, by the loader and by the task in the background,
            // and the test names both as expected.
            ExpectError("Resource load failed. resource = nowhere");
            ExpectError("failed in the background");
        }
    }

    [Fact]
    public void TextsFadeAtTheTimesThatAreSetAndAnEmptyListShowsNone()
    {
        var texts = Make<TypesetFadeIn>("""<text class="TypesetFadeIn" viewSec="0.5" fadeOutSec="0.2" fadeInSec="1"/>""");
        var label = texts.SetTextList(["one", "two"]).Object.Get<Text>()!;
        Pass(0.45);
        Assert.Equal(("one", 1f), (label.Value, label.Alpha));
        // 1.2 seconds have passed by now: 0.5 of showing and 0.2 of fading out leave 0.5 of the
        // one second in which "two" fades in, so its alpha is about a half.
        Pass(0.75);
        Assert.Equal("two", label.Value);
        Assert.Equal(0.5f, label.Alpha, 0.06f);
        texts.SetTextList([]);
        Assert.Equal("", label.Value);
    }

    [Theory]
    [InlineData("https://example.org/a|b", false)]
    [InlineData("HTTP://example.org/お知らせ?q=a b%", false)]
    [InlineData("pages/terms.html", true)]
    public void OnlyARelativeAddressIsLookedUpOnTheResourceServer(string address, bool isRelative)
    {
        var button = Make<WebViewButton>("""<button class="WebViewButton"/>""");
        // A full address has to come through unchanged, even with signs that an address should
        // escape or a scheme in capitals. Anything else is joined to the resource server's address
        // with a slash.
        button.SetUrl(address);
        Assert.Equal(isRelative ? $"{DomainInformationHolder.GameResourceUrl}/{address}" : address, button.ExecuteUrl);
    }

    [Theory]
    [InlineData("https://example.org/store")]
    [InlineData(null)]
    public void TheForcedUpdateOpensTheStoreOrAPageThatOutlivesTheGame(string? setting)
    {
        // Browser and store address are static, so they are set before the click and put back
        // before the checks, where a failure would otherwise leave them to later tests.
        var (browser, opened) = (Device.Browser, new HashSet<Uri>());
        (Device.Browser, DomainInformationHolder.StoreUrl) = (opened.Add, setting);
        Make<NewClientReleaseWindow>("""<group class="NewClientReleaseWindow"><button id="OKButton"/></group>""")
            .OKButton.Click();
        (Device.Browser, DomainInformationHolder.StoreUrl) = (browser, null);
        var page = Assert.Single(opened);
        // Without a store address a local page opens, and its file must still exist after the
        // click.
        Assert.True(setting is null ? page.IsFile && File.Exists(page.LocalPath) : page.AbsoluteUri == setting, page.AbsoluteUri);
    }
}
