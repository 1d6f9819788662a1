namespace Quillfen.Game.Framework;

/// <summary>Makes hints from master data or from ready texts.</summary>
public static class HintFactory
{
    /// <summary>None for kinds that master data does not describe.</summary>
    public static IdContainHint? CreateHint(HintType type, int id) => Describe(type, id) is var (title, detail)
        ? new IdContainHint(title, detail, type, id)
        : null;

    public static Hint CreateHint(string title, string detail, HintType type) => new(title, detail, type);

    public static ParameterDetailHint CreateHint(
        string title, string detail, Component caller, string iconAddress, HintType type) =>
        new(title, detail, type, caller, iconAddress);

    /// <summary>None for a status that the player is not told about.</summary>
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

    private static string Text(string key) => TextBundle.Instance.GetText(key);
}
