namespace Quillfen.Game.Framework;

/// <summary>Creates hints from master data or from given texts.</summary>
public static class HintFactory
{
    /// <summary>Null for hint types that master data does not describe.</summary>
    public static IdContainHint? CreateHint(HintType type, int id) => Describe(type, id) is var (title, detail)
        ? new IdContainHint(title, detail, type, id)
        : null;

    public static Hint CreateHint(string title, string detail, HintType type) => new(title, detail, type);

    public static ParameterDetailHint CreateHint(
        string title, string detail, Component caller, string iconAddress, HintType type) =>
        new(title, detail, type, caller, iconAddress);

    /// <summary>Null for a status that is hidden from the player.</summary>
    public static async Task<Hint?> CreateStatusHint(string title, string detail, int statusId) =>
        await HintPresenter.Instance.IsDisplayStatus(statusId) ? new Hint(title, detail, HintType.Status) : null;

    private static (string Title, string Detail)? Describe(HintType type, int id) => type switch
    {
        HintType.Item => ItemMaster.Find(id) is { } item ? (item.Name, item.Description) : null,
        HintType.Hero => (Text("UI_HERO"), CardMaster.Find(id)?.Name ?? ""),
        HintType.Sidekick => (Text("UI_SIDEKICK"), SidekickMaster.Find(id)?.Name ?? ""),
        HintType.Pinch => (Text("HINT_PINCH_TITLE"), Text("HINT_PINCH_DESCRIPTION")),
        _ => null,
    };

    private static string Text(string key) => GameText.Get(key);
}
