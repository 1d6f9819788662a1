namespace Quillfen.Game.Battle;

/// <summary>One kind of score, with a cell for each stage. A cell without points stays as its template shows it.</summary>
public sealed class ScoreViewDrawer : Component
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public SceneObject Content { get; set; } = null!;
    [Fill] public Template Cell { get; set; } = null!;

    public List<ScoreView> ScoreViews { get; } = [];

    public void Initialization(string scoreName, int stageNumber)
    {
        Title.Value = scoreName;
        ScoreViews.AddRange(Enumerable.Range(0, stageNumber).Select(_ => Cell.Create<ScoreView>(Content)));
    }

    public void DrawValue(int index, int value) => ScoreViews[index].DrawScore(value);
}
