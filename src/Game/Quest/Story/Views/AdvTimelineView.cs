namespace Quillfen.Game.Adv;

/// <summary>Hosts a timeline over the story. Meanwhile its button takes the taps, and fast-forward is barred.</summary>
public sealed class AdvTimelineView : Component
{
    [Fill] public SceneObject Canvas { get; set; } = null!;
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public SceneObject TimelineTransform { get; set; } = null!;

    /// <summary>Ends when the timeline has begun. One that fails gives the story back to the player.</summary>
    public async Task PlayTimeline(string timelineAddress)
    {
        SetPlaying(true);
        SceneObject? made = null;
        try
        {
            made = (await ResourceLoader.Load<Template>(timelineAddress, this)).Create(TimelineTransform);
            var timeline = made.Get<AdvTimeline>() ?? throw new InvalidDataException($"'{timelineAddress}' has no AdvTimeline at its root");
            await timeline.Initialize(Button);
            timeline.Director.Stopped += EndTimeline;
            timeline.Director.Play();
        }
        catch when (IsAlive)
        {
            made?.Destroy();
            SetPlaying(false);
            throw;
        }
    }

    public void EndTimeline(TimelinePlayer director)
    {
        director.Object.Destroy();
        SetPlaying(false);
    }

    private void SetPlaying(bool isPlaying)
    {
        Canvas.ActiveSelf = isPlaying;
        Messenger.Publish(new VellumSkipStatusMessage(!isPlaying));
    }
}
