/*
 * Publishes series of load messages and checks which part of the loading window is visible after
 * the last one. The template in Overlay supplies the ids that are looked up, and the mounted
 * Japanese text supplies the single tip that can be shown.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class LoadManagerTests : GameTest
{
    private const string Overlay =
        """
        <group>
          <group class="LoadManager"/>
          <group id="LoadWindow" class="LoadingWindow" hidden="true">
            <group id="NormalLoadWindow"><text id="PercentText"/></group>
            <group id="TipsWindow" class="TipsPresenter" hidden="true">
              <text id="TipsText"/><group id="Button" class="Button"/>
            </group>
          </group>
        </group>
        """;

    /// <summary>
    /// An empty result means that neither part is visible. In "open tips open" the final plain
    /// message has to replace the tips with the normal window.
    /// </summary>
    [Theory]
    [InlineData("open", "normal")]
    [InlineData("open tips", "tips")]
    [InlineData("open tips open", "normal")]
    [InlineData("open tips close", "")]
    [InlineData("close", "")]
    public void TheLastMessageDecides(string messages, string shown)
    {
        Mount(("overlay", Overlay), ("Japanese", "{\"TIPS_1\":\"Applaud!\"}"));
        Run(() => TextBundle.Initialize(loadFromBuildIn: true));
        var root = Run(() => ResourceLoader.Load<Template>("overlay", "Main_Title")).Create();

        foreach (var message in messages.Split(' '))
        {
            // The word "open" sets neither flag, so it asks for the overlay without tips.
            Messenger.Publish(new LoadMessage(isComplete: message == "close", displayTips: message == "tips"));
        }

        var visible = new[] { "NormalLoadWindow", "TipsWindow" }.Where(name => root.FindChild(name)!.IsActive);
        Assert.Equal(shown, string.Join(" ", visible.Select(name => name == "TipsWindow" ? "tips" : "normal")));
        if (shown == "tips")
        {
            Assert.Equal("Applaud!", root.Find<TipsPresenter>()!.TipsText.Value);
        }

        // The manager's own flag must agree with what is visible.
        Assert.Equal(shown != "", LoadManager.Instance.Loading);
    }
}
