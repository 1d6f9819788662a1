namespace Quillfen.Game.Powerup;

/// <summary>A card's values at two ranks or relation levels, side by side; those that change are marked.</summary>
public sealed class RankUpResultParameterView : Component
{
    [Fill] public RankStatusView BeforeStatus { get; set; } = null!;
    [Fill] public RankStatusView AfterStatus { get; set; } = null!;

    /// <summary>Two ranks of a hero at the same level.</summary>
    public void Draw(CardMaster before, CardMaster after, int level) =>
        Draw(before.Rarity, before.GetParameterByLevel(level)!, after.Rarity, after.GetParameterByLevel(level)!);

    public void Draw(int beforeRank, CardParameter before, int afterRank, CardParameter after)
    {
        BeforeStatus.DrawParameter(before, beforeRank, null);
        AfterStatus.DrawParameter(after, afterRank, new IsChangeParam(before, after));
    }
}
