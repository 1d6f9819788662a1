/*
 * Carries one request to the hint display over the messenger: the factory methods have HintFactory
 * build a hint and wrap it, and HintPresenter looks at IsOn first and at Hint only when that is
 * true.
 */
namespace Quillfen.Game.Framework;

/// <summary>Shows one more hint, or hides them all.</summary>
public sealed class HintMessage(bool isOn, Hint? hint)
{
    public bool IsOn { get; } = isOn;

    /// <summary>
    /// Null in an off message, but also in an on message whose type HintFactory has no text for;
    /// the presenter then shows nothing.
    /// </summary>
    public Hint? Hint { get; } = hint;

    public static HintMessage CreateHintMessage(HintType type, int id) => new(true, HintFactory.CreateHint(type, id));

    public static HintMessage CreateHintMessage(string title, string detail, HintType type) =>
        new(true, HintFactory.CreateHint(title, detail, type));

    public static HintMessage CreateHintMessage(
        string title, string detail, Component caller, string iconAddress, HintType type) =>
        new(true, HintFactory.CreateHint(title, detail, caller, iconAddress, type));

    /// <summary>Null for a status that is hidden from the player.</summary>
    public static async Task<HintMessage?> CreateStatusHintMessage(string title, string text, int statusId) =>
        await HintFactory.CreateStatusHint(title, text, statusId) is { } hint ? new HintMessage(true, hint) : null;

    public static HintMessage CreateHintOffMessage() => new(false, null);
}
