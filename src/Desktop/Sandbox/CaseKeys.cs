namespace Quillfen.Desktop;

/// <summary>The keys of a sample case that are no arguments of its window.</summary>
public static class CaseKeys
{
    /// <summary>The scene in which the window must open. A battle also needs "questId".</summary>
    public const string Scene = "$scene";

    /// <summary>False for a window that the game shows without header and footer.</summary>
    public const string Menus = "$menus";

    /// <summary>True for a roguelike window, whose message carries the player's run and the battle of its next node.</summary>
    public const string Run = "$run";

    /// <summary>An object that is laid over the player's file.</summary>
    public const string Changes = "$changes";

    /// <summary>Numbers that the device has stored before the window opens, by their keys.</summary>
    public const string Preferences = "$preferences";

    /// <summary>The names or texts to tap, in turn, when the way out is no usual one; none for a window that closes by itself.</summary>
    public const string Close = "$close";

    /// <summary>The button of a window that can only be left while a quest or the like is running. It must be within reach.</summary>
    public const string LeadsOn = "$leadsOn";

    /// <summary>The seconds until the picture of a window that first plays something; otherwise one.</summary>
    public const string After = "$after";

    /// <summary>True for a hint that goes when the player uses the screen below it. It must let touches through.</summary>
    public const string IsHint = "$hint";
}
