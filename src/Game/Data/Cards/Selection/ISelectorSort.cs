using Quillfen.Game.Character;
using Quillfen.Game.Support;

namespace Quillfen.Game.TeamEdit;

/// <summary>Selects the value that card icons show under this sort order.</summary>
public interface IIconInfoSort
{
    IconInfoType IconInfoType { get; }
}

/// <summary>A sort order for the player's cards.</summary>
public interface ISelectorSort : IIconInfoSort
{
    /// <summary>A new list of the same ids in ascending order; ties are broken by id.</summary>
    List<int> Sort(List<int> cardIds);
}

/// <summary>A sort order for other players' support cards.</summary>
public interface ISupportSelectorSort : IIconInfoSort
{
    /// <summary>Whether the icons show the seal level beside the value.</summary>
    bool ShowsSealLevel { get; }

    /// <summary>A new, sorted list of the players who have a support hero for the element.</summary>
    List<SupportUserData> Sort(List<SupportUserData> supports, Element element);
}
