/*
 * Rebuilds its rows on each draw: DrawInfo destroys the previous ones, and CreateView makes and
 * fills one row for each rule.
 */
namespace Quillfen.Game.Questselect;

/// <summary>Lists the rules by which a quest gives points.</summary>
public sealed class EstimationInfoArea : Component
{
    private List<SceneObject> _views = [];

    [Fill] public Template View { get; set; } = null!;

    public void DrawInfo(List<ScoreAttackStandard> standards)
    {
        // Must come before the assignment, which drops the only references to the old rows.
        UniUtility.AllDestroy(_views);
        _views = standards.ConvertAll(CreateView);
    }

    private SceneObject CreateView(ScoreAttackStandard standard)
    {
        var view = View.Create<EstimationInfoView>(Object);
        view.Draw(standard);
        return view.Object;
    }
}
