namespace Quillfen.Game.TeamEdit;

/// <summary>Tells the level that a quest sets, or allows at most, for a position.</summary>
public class LevelLimitMarkPresenter : Component
{
    [Fill] public Text Text { get; set; } = null!;

    public void Initialization(TeamPositionInfoBase position)
    {
        if (position is CardLevelFixedCardPositionInfo limited)
        {
            Text.Value = GameText.Get(limited.IsFix ? "UI_LEVEL_UNIFICATION" : "UI_LEVEL_LIMIT", limited.FixedLevel);
        }
    }
}
