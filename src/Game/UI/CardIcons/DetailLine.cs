using System.Globalization;

namespace Quillfen.Game.Character;

/// <summary>The line under a card's icon: a name and a value, or the value alone.</summary>
internal readonly record struct DetailLine(string Title, string Value)
{
    public static DetailLine Of(string titleKey, int value) =>
        new(GameText.Get(titleKey), value.ToString("N0", CultureInfo.InvariantCulture));

    public static DetailLine OfDate(DateTimeOffset? gotAt) =>
        new("", gotAt is { } time ? JapanTime.Format(time, "yyyy/MM/dd") : "");

    /// <summary>An office's name is used as its text key, without a prefix.</summary>
    public static DetailLine OfOffice(string office) => new(
        GameText.Get("UI_AFFILIATION"),
        GameText.Get(string.Concat(office.Where(letter => letter is not (' ' or '&' or '.')))));

    public void Show(Text title, Text value)
    {
        title.Object.ActiveSelf = Title.Length > 0;
        title.Value = Title;
        value.Value = Value;
    }
}
