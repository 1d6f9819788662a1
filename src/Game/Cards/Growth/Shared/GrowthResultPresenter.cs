namespace Quillfen.Game.Powerup;

/// <summary>A result of one timeline, which plays to its end. Taps then turn its pages, and leave.</summary>
public abstract class GrowthResultPresenter : Component
{
    public enum ResultState
    {
        None = 0,
        PlayTimeline = 1,
        EndTimeline = 2,
        DisplayResult = 3,

        /// <summary>A question; only its buttons lead on.</summary>
        DisplayConfirm = 4,

        /// <summary>A skill that has changed.</summary>
        DisplaySkill = 5,
    }

    /// <summary>A timeline on the growth stage.</summary>
    [Fill] public AssetReference Timeline { get; set; } = null!;
    [Fill] public SceneObject StageArea { get; set; } = null!;
    [Fill] public Button TapArea { get; set; } = null!;
    [Fill] public SceneObject TapHint { get; set; } = null!;
    [Fill] public SceneObject Result { get; set; } = null!;

    public GrowthStage? Stage { get; private set; }

    /// <summary>Begins with <see cref="Result"/>; a subclass adds what follows it.</summary>
    protected ResultPages<ResultState> Pages { get; } = new();

    public ResultState State
    {
        get;
        protected set
        {
            field = value;
            TapHint.ActiveSelf = value is ResultState.EndTimeline or ResultState.DisplayResult or ResultState.DisplaySkill;
        }
    }

    protected override void OnCreated() => Pages.Add(ResultState.DisplayResult, Result);

    protected override void OnStarted() => TapArea.OnTap(this, Advance);

    /// <summary>Sets the stage for a hero whose number went from one value to another; returns once the timeline runs.</summary>
    protected Task PlayTimeline(UserHeroCard hero, int from, int to) => PlayTimeline(hero.GetFigureFilename(), from, to);

    protected async Task PlayTimeline(string figure, int from, int to)
    {
        var template = await ResourceLoader.Load<Template>(Timeline, this);
        Stage = template.Create<GrowthStage>(StageArea);
        Stage.SetNumbers(from, to);
        Stage.Timeline.Time = 0;
        await Stage.Figure.SetFigure(figure, "", 0);

        PlayableProcessor.CallBindAudio(Stage.Timeline);
        Stage.Timeline.Stopped += _ => StopTimelineAction();
        State = ResultState.PlayTimeline;
        Stage.Timeline.Play();
    }

    /// <summary>The tap on the last page.</summary>
    protected virtual void Leave() => WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();

    private void StopTimelineAction()
    {
        if (IsAlive)
        {
            State = ResultState.EndTimeline;
        }
    }

    private void Advance()
    {
        if (State is not (ResultState.EndTimeline or ResultState.DisplayResult or ResultState.DisplaySkill))
        {
            return;
        }

        if (Pages.Turn() is { } next)
        {
            State = next;
        }
        else
        {
            Leave();
        }
    }
}
