namespace Quillfen.Game.Battle;

/// <summary>The objects of a battle's scripted directions. A direction whose template fails does nothing.</summary>
public sealed class BattleDirections : Component
{
    private readonly Dictionary<BattleDirectionCondition, Template?> _templates = [];
    private readonly Dictionary<BattleDirectionCondition, SceneObject> _emitted = [];

    [Fill] public BattleCutinPresenter Presenter { get; set; } = null!;

    /// <summary>The parent of the directions' objects.</summary>
    [Fill] public SceneObject DirectionArea { get; set; } = null!;

    public async Task Load(BattleDirectionCondition direction)
    {
        if (!_templates.ContainsKey(direction))
        {
            _templates[direction] = await this.LoadOrSkip<Template>(direction.Address);
        }
    }

    /// <summary>Every call makes a new object.</summary>
    public void Emit(BattleDirectionCondition direction)
    {
        try
        {
            if (_templates.GetValueOrDefault(direction) is { } template)
            {
                _emitted[direction] = template.Create(DirectionArea);
            }
        }
        catch (TemplateException failure)
        {
            Log.Error(failure, "The direction '{0}' cannot be made", direction.Address);
        }
    }

    /// <summary>Plays the first timeline of the object that the direction has made last.</summary>
    public Task Play(BattleDirectionCondition direction) =>
        _emitted.GetValueOrDefault(direction)?.Find<TimelinePlayer>(includeHidden: true) is { } director
            ? Presenter.PlayCutin(director)
            : Task.CompletedTask;

    public void Hide()
    {
        foreach (var emitted in DirectionArea.Children)
        {
            emitted.ActiveSelf = false;
        }
    }
}
