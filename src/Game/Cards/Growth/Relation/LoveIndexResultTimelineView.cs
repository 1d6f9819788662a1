namespace Quillfen.Game.Powerup;

/// <summary>Lies on the root of each timeline of a relation raise. The pair stands on every stage; the timeline says who is seen.</summary>
public sealed class LoveIndexResultTimelineView : Component
{
    public GrowthStage Stage => Object.Get<GrowthStage>()!;

    public TimelinePlayer Timeline => Stage.Timeline;

    public Task DrawHero(UserHeroCard hero) => Stage.Figure.SetFigure(hero.GetFigureFilename(), "", 0);

    public Task DrawSidekick(UserSidekickCard sidekick) => Stage.Partner.SetFigure(sidekick.GetFigureFilename(), "", 0);

    public void Play()
    {
        Object.ActiveSelf = true;
        PlayableProcessor.CallBindAudio(Timeline);
        Timeline.Play();
    }

    /// <summary>A hidden timeline would run on and be heard.</summary>
    public void Hide()
    {
        Timeline.Stop();
        Object.ActiveSelf = false;
    }
}
