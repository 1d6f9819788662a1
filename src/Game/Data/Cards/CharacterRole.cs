/*
 * Numbers the battle roles of a character and turns a role into display text: GetRole asks
 * GetTextKey for a text key and looks that key up in GameText.
 */
namespace Quillfen.Game.Data;

public enum CharacterRole
{
    None = 0,
    Attacker = 1,
    Defense = 2,
    Buffer = 3,
    Debuffer = 4,
    SpeedController = 5,
    ViewMaker = 6,
    Healer = 7,
    Special = 99,
}

public static class CharacterRoleExtension
{
    /// <summary>The role's name; empty for none.</summary>
    public static string GetRole(this CharacterRole role) =>
        GetTextKey(role) is { } key ? GameText.Get(key) : "";

    /// <summary>
    /// Gives null for None and for a number without a named role, so GetRole returns an empty
    /// string instead of looking up a text.
    /// </summary>
    private static string? GetTextKey(CharacterRole role) => role switch
    {
        CharacterRole.Attacker => "UI_ATTACK",
        CharacterRole.Defense => "UI_DEFENSE",
        CharacterRole.Buffer => "UI_ASSISTANCE",
        CharacterRole.Debuffer => "UI_WEAKENING",
        CharacterRole.SpeedController => "UI_SPEED_CONTROL",
        CharacterRole.ViewMaker => "UI_VIEW_ACQUISITION",
        CharacterRole.Healer => "UI_RECOVERY",
        CharacterRole.Special => "UI_SPECIAL",
        _ => null,
    };
}
