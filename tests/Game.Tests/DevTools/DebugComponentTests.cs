/*
 * Lets the debug components work inside a running test game: one test compares the log with the
 * manager's switch, the other passes frames and looks at the helper objects.
 */
using Xunit;

namespace Quillfen.Tests.DevTools;

public class DebugComponentTests : GameTest
{
    public override void Dispose()
    {
        // Log.IsEnabled is static and would outlast a test that turned logging off.
        Log.IsEnabled = true;
        base.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheManagersSwitchDecidesWhetherAnythingIsLogged(bool isOn)
    {
        DebugManager.Instance.IsDebugLogEnable = isOn;
        Frame();

        Log.Warning("a line");

        Assert.Equal(isOn, Logged.Contains("a line"));
    }

    [Fact]
    public void HelpersAreGoneOnceTheGameRuns()
    {
        var (guide, user) = (new SceneObject("guide"), new SceneObject("user"));
        new SceneObject("hider").Add<DisappearInEditor>().DisappearObjects = [guide];
        user.Add<DebugUserManager>();

        Frame(2);

        Assert.False(guide.IsActive);
        Assert.False(user.IsAlive);
    }
}
