using Quillfen.Game.UI;

namespace Quillfen.Game.Cards;

/// <summary>Decides which cards a list shows. Hero lists pass records, sidekick lists pass card ids.</summary>
public interface ISelectorFilter
{
    FilterKind FilterKind { get; }

    /// <summary>Whether the item is hidden.</summary>
    bool Filtering<T>(T item);

    /// <summary>Marks or darkens the icon of a card that stays in the list.</summary>
    void BlackOut(int id, IconObject icon);
}
