namespace Quillfen.SceneManagement;

/// <summary>The way into the game, for the program that has prepared host, assets and settings.</summary>
public static class GameStart
{
    public const string FirstScene = "Main_Title";

    public static async Task Open()
    {
        await Prepare();
        await ResourceLoader.MoveScene(new SceneMessage(FirstScene, SceneOperation.Move));
        SceneManager.Initialize();
    }

    /// <summary>Gives the widgets the game's texts and sounds: the first scene needs them already.</summary>
    public static Task Prepare()
    {
        Text.Catalog = key => TextBundle.Instance.GetText(key);
        Control.PlaySound = address => Messenger.Publish(SoundManagementRequest.CreateSERequest(address));

        // The game is played with one finger; a second one would press two buttons at once.
        GameHost.Current.Touches.AllowsMany = false;
        return TextBundle.Initialize(loadFromBuildIn: true);
    }
}
