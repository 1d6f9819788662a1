namespace Quillfen.Game.Home;

/// <summary>The lock over the event button, shown when no event is running.</summary>
public sealed class HomeEventQuestButtonLocker : Component
{
    protected override void OnStarted() => Object.ActiveSelf = !EventMaster.HasInSessionEvent();
}
