/*
 * Visits the title twice with the menu in between and checks that the managers made on the first
 * visit, whose template lies in the title scene, are still the current ones after the second.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class DontDestroyOnLoadAtTitleTests : GameTest
{
    private const string Title =
        """
        <scene>
          <group class="DontDestroyOnLoadAtTitle">
            <template id="Root"><group><group class="WallClock"/><group class="SoundManager"/></group></template>
          </group>
        </scene>
        """;

    [Fact]
    public void TheManagersOfTheFirstVisitLiveOn()
    {
        Mount(("Main_Title", Title), ("Main_Menu", "<scene/>"));
        Visit();
        var (clock, sound) = (WallClock.Instance, SoundManager.Instance);

        Run(() => ResourceLoader.MoveScene(new SceneMessage("Main_Menu", SceneOperation.Move)));
        Visit();

        Assert.Same(clock, WallClock.Instance);
        Assert.Same(sound, SoundManager.Instance);
        // A second copy of the template would add another kept root.
        Assert.Single(GameHost.Current.Scenes.Kept.Roots);
    }

    private void Visit()
    {
        Run(() => ResourceLoader.MoveScene(new SceneMessage("Main_Title", SceneOperation.Move)));
        // Called by hand after the move, because the object belongs to the scene just loaded.
        GameHost.Current.Scenes.FindFirst<DontDestroyOnLoadAtTitle>()!.Initialization();
        Frame();
    }
}
