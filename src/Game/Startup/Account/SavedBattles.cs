using Quillfen.Game.Battle;

namespace Quillfen.Game.AccountTransfer;

/// <summary>The interrupted battles on the device belong to the account that fought them.</summary>
internal static class SavedBattles
{
    /// <summary>Called as soon as another account's key is stored.</summary>
    public static void Forget()
    {
        SuspendFile.Battle.Remove();
        SuspendFile.Roguelike.Remove();
    }
}
