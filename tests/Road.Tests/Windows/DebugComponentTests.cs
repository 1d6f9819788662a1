/*
 * Builds small templates from markup, lets them run for two frames and checks what their debug
 * components have done to the log switch and to the objects around them.
 */
using Xunit;

namespace Quillfen.Tests;

/// <summary>What a developer may name in a template that is looked at in the preview.</summary>
public sealed class DebugComponentTests : PlayerTest
{
    public override void Dispose()
    {
        // The switch is static, so the row that turns it off would otherwise silence the tests
        // that follow.
        Log.IsEnabled = true;
        base.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheManagersSwitchDecidesWhetherAnythingIsLogged(bool isOn)
    {
        Make($"""<group class="DebugManager" IsDebugLogEnable="{isOn}"/>""");
        Assert.Equal(isOn, Log.IsEnabled);
    }

    [Fact]
    public void HelpersAreGoneOnceTheScreenRuns()
    {
        var screen = Make("""
            <group class="DisappearInEditor" DisappearObjects="Guide"><text id="Guide">Guide</text><group id="User" class="DebugUserManager"/></group>
            """);
        // The guide stays as an inactive child, while the user helper is no longer among the
        // children.
        Assert.Equal([("Guide", false)], screen.Children.Select(child => (child.Name, child.ActiveSelf)));
    }

    private SceneObject Make(string markup)
    {
        var made = Template.Read("debug", markup, "debug.xml", _ => null).Create(null);
        Driver.Frames(2);
        return made;
    }
}
