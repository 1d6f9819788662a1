using Quillfen.Game.Character;
using Quillfen.Game.Support;

namespace Quillfen.Game.TeamEdit;

/// <summary>Tells which of a card's values its icon shows while the list is in this order.</summary>
public interface IIconInfoSort
{
    IconInfoType IconInfoType { get; }
}

/// <summary>An order of the player's cards.</summary>
public interface ISelectorSort : IIconInfoSort
{
    /// <summary>A new list of the same ids in ascending order; equal cards follow each other by id.</summary>
    List<int> Sort(List<int> cardIds);
}

/// <summary>An order of what other players lend.</summary>
public interface ISupportSelectorSort : IIconInfoSort
{
    /// <summary>Whether the icons show the seal level beside the value.</summary>
    bool ShowsSealLevel { get; }

    /// <summary>A new list of those who lend a hero for the element.</summary>
    List<SupportUserData> Sort(List<SupportUserData> supports, Element element);
}
