using Quillfen.Game.Battle;

namespace Quillfen.Game.AccountTransfer;

/// <summary>Interrupted battles saved on the device; they are valid only for the account that fought them.</summary>
internal static class SavedBattles
{
    /// <summary>Deletes them once the request has stored another account's key, also when its window is gone.</summary>
    public static async Task ForgetAfter(Task accountChange)
    {
        await accountChange;
        SuspendFile.Battle.Remove();
        SuspendFile.Roguelike.Remove();
    }
}
