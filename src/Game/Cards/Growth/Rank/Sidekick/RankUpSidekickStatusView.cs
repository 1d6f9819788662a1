namespace Quillfen.Game.Powerup;

/// <summary>Tells how far the relations of a sidekick can rise at its new rank.</summary>
public sealed class RankUpSidekickStatusView : Component
{
    [Fill] public Text Words { get; set; } = null!;

    public void Draw(UserSidekickCard card) =>
        Words.Value = GameText.Get("UI_RELATION_UPPER_LIMIT_RESULT_TEXT", SidekickCardExpMaster.RankMaxLv(card));
}
