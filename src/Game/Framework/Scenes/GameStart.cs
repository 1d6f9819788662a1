namespace Quillfen.SceneManagement;

/// <summary>The game's entry point; call it once host, assets and settings are set up.</summary>
public static class GameStart
{
    public const string FirstScene = "Main_Title";

    private const double DoubleTapSeconds = 0.3;

    public static async Task Open()
    {
        await Prepare();
        await ResourceLoader.MoveScene(new SceneMessage(FirstScene, SceneOperation.Move));
        SceneManager.Initialize();
    }

    /// <summary>Connects the widgets to the game's texts and sounds, which the first scene already needs.</summary>
    public static Task Prepare()
    {
        Text.Catalog = key => GameText.Get(key);
        Control.PlaySound = address => Audio.PlaySE(address);

        // The game is played with one finger; a second one would press two buttons at once.
        GameHost.Current.Touches.AllowsMany = false;
        GameHost.Current.Touches.DoubleTapSeconds = DoubleTapSeconds;
        return TextBundle.Initialize(loadFromBuildIn: true);
    }
}
