/*
 * Fills one row with a rule's title and description, both looked up from the text keys that the
 * rule carries.
 */
namespace Quillfen.Game.Questselect;

/// <summary>One rule by which points are given.</summary>
public sealed class EstimationInfoView : Component
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text InfoText { get; set; } = null!;

    public void Draw(ScoreAttackStandard standard)
    {
        Title.Value = GameText.Get(standard.LabelTextKey);
        InfoText.Value = GameText.Get(standard.DescriptionTextKey);
    }
}
