/*
 * Checks how singleton managers come into being and which of them outlive the main scene. Lasting
 * keeps the default behaviour, while Passing opts out of surviving.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class SingletonBehaviourTests : GameTest
{
    public sealed class Lasting : SingletonBehaviour<Lasting>;

    public sealed class Passing : SingletonBehaviour<Passing>
    {
        protected override bool IsDontDestroyOnLoad => false;
    }

    [Fact]
    public void AManagerIsMadeOnFirstUseAndOnlyOnce()
    {
        Assert.False(Lasting.HasInstance);
        var first = Lasting.Instance;
        Assert.Same(first, Lasting.Instance);

        var second = new SceneObject("copy").Add<Lasting>();

        // Only the surplus component is removed. Its object stays alive, since it may carry other
        // parts.
        Assert.False(second.IsAlive);
        Assert.True(second.Object.IsAlive);
        Assert.Same(first, Lasting.Instance);
        ExpectError("Lasting is removed");
    }

    [Fact]
    public void OnlyALastingManagerSurvivesAChangeOfTheMainScene()
    {
        Mount(("Main_Menu", "<scene/>"));
        Lasting lasting = Lasting.Instance;
        Passing passing = Passing.Instance;

        Run(() => ResourceLoader.MoveScene(new SceneMessage("Main_Menu", SceneOperation.Move)));

        Assert.Same(lasting, Lasting.Instance);
        // Reading Instance after the move makes a new Passing, so the comparison shows that the
        // old one was dropped.
        Assert.NotSame(passing, Passing.Instance);
    }
}
