using System.Globalization;
using Quillfen.Game.Cards;

namespace Quillfen.Game.TeamEdit;

/// <summary>A preference that stories write: card ids, separated by commas.</summary>
public readonly record struct NPCFilterKey(string KeyName, string DefaultValue);

public sealed record NPCFilterKeyList(List<NPCFilterKey> Keys)
{
    /// <summary>Names separated by blanks, each with its default after an equals sign if it has one: "AWAY LATER=1013,1024".</summary>
    public static NPCFilterKeyList Parse(string text) => new(
    [
        .. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(key => key.Split('='))
            .Select(parts => new NPCFilterKey(parts[0], parts.ElementAtOrDefault(1) ?? "")),
    ]);
}

/// <summary>Hides the support heroes of NPCs that the story has sent away. The preferences are read once.</summary>
public sealed class NPCCardFilter(IEnumerable<NPCFilterKey> filterKeys) : SelectorFilter(FilterKind.NPCCardFilter)
{
    public List<int> FilterTargetCardIds { get; } =
    [
        .. filterKeys.SelectMany(key => Preferences.GetString(key.KeyName, key.DefaultValue).Split(','))
            .Select(piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var id) ? id : 0),
    ];

    protected override bool Hides(UserHeroCard hero) => hero.PlayerId == 0 && FilterTargetCardIds.Contains(hero.CardId);
}
