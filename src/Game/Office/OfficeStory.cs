namespace Quillfen.Game.Office;

internal static class OfficeStory
{
    /// <summary>Silences the room and plays a story in its place. The office window restores everything when it is shown again.</summary>
    public static void Open(string sceneName, string label)
    {
        Audio.StopBGM();
        Audio.StopVoice();
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Over, false));
        WindowMessage.CreateAddAdvWindow(sceneName, label).PublishWithOverlay();
    }
}
