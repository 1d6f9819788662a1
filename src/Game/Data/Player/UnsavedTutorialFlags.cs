using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Data;

/// <summary>
/// Finished tutorials that the server may not have heard of. The device remembers them until it has, so that no page comes back after
/// a request that was given up or a program that ended too early.
/// </summary>
internal static class UnsavedTutorialFlags
{
    /// <exception cref="NetworkCanceledException">The flag waits for the next login.</exception>
    public static async Task Save(int playerId, TutorialType tutorial)
    {
        RememberedList.Save(Key(playerId), Of(playerId).Union([tutorial]));
        await UserAPIConnector.SetTutorialFlag((int)tutorial);
        RememberedList.Save(Key(playerId), Of(playerId).Except([tutorial]));
    }

    public static void SendAgain(int playerId) => Of(playerId).ForEach(tutorial => Save(playerId, tutorial).Forget());

    /// <summary>The server's records would otherwise undo what the player has seen.</summary>
    public static void AddTo(TutorialFlags flags, int playerId) => Of(playerId).ForEach(tutorial => flags.SetFlags(tutorial, true));

    private static List<TutorialType> Of(int playerId) =>
        RememberedList.Load<TutorialType>(Key(playerId), "The unsaved tutorial flags can't be read");

    private static string Key(int playerId) => $"UnsavedTutorialFlags{playerId}";
}
