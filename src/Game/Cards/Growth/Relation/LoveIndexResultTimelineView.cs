namespace Quillfen.Game.Powerup;

/// <summary>Lies on the root of each timeline of a relation raise. The pair stands on every stage; the timeline says who is seen.</summary>
public sealed class LoveIndexResultTimelineView : Component
{
    public GrowthStage Stage => Object.Get<GrowthStage>()!;

    public TimelinePlayer Timeline => Stage.Timeline;

    public Task DrawHero(UserHeroCard hero) => Stage.Figure.ShowForGrowth(hero);

    public Task DrawSidekick(UserSidekickCard sidekick) => Stage.Partner.ShowForGrowth(sidekick);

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
