namespace Quillfen.Game.TeamEdit;

/// <summary>Where the banners of a team lie: the height of each one's middle above the middle of the screen.</summary>
public static class TeamCharacterBannerPositionConstant
{
    /// <summary>A drop counts for a position up to this far above its middle.</summary>
    public const float Range = 73.5f;

    public static IReadOnlyDictionary<int, float> PositionDictionary { get; } = new Dictionary<int, float>
    {
        [1] = 296,
        [2] = 149,
        [3] = 2,
        [4] = -145,
        [5] = -320,
    };

    /// <summary>The position for a drop at this height; on the bound between two, the lower one.</summary>
    public static (int Position, float Y) GetEnd(float endY)
    {
        var position = PositionDictionary.Keys.Where(id => endY <= PositionDictionary[id] + Range).DefaultIfEmpty(1).Max();
        return (position, PositionDictionary[position]);
    }
}
