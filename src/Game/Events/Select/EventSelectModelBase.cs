namespace Quillfen.Game.Event;

/// <summary>The events of a list, in the order of its rows.</summary>
public abstract class EventSelectModelBase
{
    public abstract List<EventBannerSelectActionBase> GetInSessionEventActions();
}

/// <summary>The running events, latest start first.</summary>
public sealed class EventSelectModel : EventSelectModelBase
{
    public override List<EventBannerSelectActionBase> GetInSessionEventActions() =>
        [.. EventMaster.GetInSessionEvents().Select(master => new EventBannerSelectAction(master))];
}

/// <summary>The events that are over and can be played again, latest end first.</summary>
public sealed class PastEventSelectModel : EventSelectModelBase
{
    public override List<EventBannerSelectActionBase> GetInSessionEventActions() =>
        [.. EventMaster.GetCanRememberEvents()
            .OrderByDescending(master => master.EndAt).Select(master => new PastEventBannerSelectAction(master))];
}
