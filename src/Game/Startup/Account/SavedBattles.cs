using Quillfen.Game.Battle;

namespace Quillfen.Game.AccountTransfer;

/// <summary>Interrupted battles saved on the device; they are valid only for the account that fought them.</summary>
internal static class SavedBattles
{
    /// <summary>Called as soon as another account's key is stored.</summary>
    public static void Forget()
    {
        SuspendFile.Battle.Remove();
        SuspendFile.Roguelike.Remove();
    }
}
