namespace Quillfen.Game.Powerup;

/// <summary>A card's values under its rank in place of its level.</summary>
public sealed class RankStatusView : StatusView
{
    public void DrawParameter(CardParameter param, int rank, IsChangeParam? isChangeParam)
    {
        DrawColors(isChangeParam);
        LvValue?.SetNumber(rank);
        DrawParameter(param);
    }
}
