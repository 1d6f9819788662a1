/*
 * Checks that the footer's toggle buttons swap the feature scene lying over the main menu and that
 * the lit button matches what is open. The constructor opens Main_Menu with Add_Home on top and
 * waits for the change to end. Tap then clicks buttons and waits in the same way, after which the
 * tests compare the open scenes with the lit toggles.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class UnderMenuPresenterTests : GameTest
{
    private const string Menu =
        """
        <scene>
          <group id="Menu">
            <group class="UnderMenuPresenter ToggleGroup" Buttons="Home Shop Gacha">
              <group id="Home" class="Toggle UnderMenuButton" Category="Add_Home"/>
              <group id="Shop" class="Toggle UnderMenuButton" Category="Add_Shop"/>
              <group id="Gacha" class="Toggle UnderMenuButton" Category="Add_Gacha"/>
            </group>
          </group>
          <group id="Curtain"/>
        </scene>
        """;

    private readonly UnderMenuPresenter _footer;

    public UnderMenuPresenterTests()
    {
        // Add_Shop has a button in the menu but nothing mounted, so a tap on it makes the scene
        // change fail.
        Mount(("Main_Menu", Menu), ("Add_Home", "<scene/>"), ("Add_Gacha", "<scene/>"));
        SceneManager.Initialize();
        Frame();
        Messenger.Publish(new SceneMessage("Main_Menu", SceneOperation.Move, [], new("Add_Home", SceneOperation.Add)));
        RunUntil(() => !SceneManager.Instance.LoadNow);
        _footer = GameHost.Current.Scenes.FindFirst<UnderMenuPresenter>()!;
    }

    private string Open => string.Join(" ", GameHost.Current.Scenes.Open.Select(scene => scene.Name));

    private IEnumerable<SceneCategory> Lit =>
        _footer.Buttons.Where(button => button.Object.Get<Toggle>()!.IsOn).Select(button => button.Category);

    [Fact]
    public void ATapChangesTheFeatureAndFurtherTapsMeanwhileDoNotCount()
    {
        // Both clicks fall before the next frame. The first one wins, so Add_Home must not come
        // back.
        Tap(SceneCategory.Add_Gacha, SceneCategory.Add_Home);

        Assert.Equal("Main_Menu Add_Gacha", Open);
        Assert.Equal([SceneCategory.Add_Gacha], Lit);
        // The scene text has two roots, Menu and Curtain. Once the scene is open, Menu alone may
        // remain.
        Assert.Equal("Menu", Assert.Single(_footer.Object.Scene.Roots).Name);
    }

    [Fact]
    public void AfterAFeatureThatCannotOpenEveryButtonStillWorks()
    {
        Tap(SceneCategory.Add_Shop);
        ExpectError("A scene change failed");
        Assert.Equal("Main_Menu", Open);

        // The old feature is closed by now and the new one failed. No button may stay lit, or a
        // tap on it might not count as a change.
        Assert.Empty(Lit);

        Tap(SceneCategory.Add_Home);
        Assert.Equal("Main_Menu Add_Home", Open);
        Assert.Equal([SceneCategory.Add_Home], Lit);
    }

    private void Tap(params SceneCategory[] buttons)
    {
        foreach (var category in buttons)
        {
            _footer.Buttons.Find(button => button.Category == category)!.Object.Get<Toggle>()!.OnClick(new TouchEvent(0));
        }

        Frame(); // The change begins in the next one.
        RunUntil(() => !SceneManager.Instance.LoadNow);
        Frame();
    }
}
