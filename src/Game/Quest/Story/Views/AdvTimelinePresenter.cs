namespace Quillfen.Game.Adv;

/// <summary>Plays the timelines that a scenario asks for.</summary>
public sealed class AdvTimelinePresenter : Component
{
    [Fill] public AdvTimelineView TimelineView { get; set; } = null!;

    protected override void OnStarted() => Messenger.Receive<VellumTimelineMessage>()
        .Subscribe(message => TimelineView.PlayTimeline(message.Address).Forget()).AddTo(this);
}
