using Quillfen.Game.Event;

namespace Quillfen.Tests;

/// <summary>The events of the sample game, entered from the home.</summary>
public abstract class PortalTest : MapTest
{
    protected const int Harbour = 1, Fireworks = 2, Expedition = 60;
    protected const string LongAgo = "2020-01-01 00:00:00", FarAhead = "2099-01-01 00:00:00";

    private readonly IDisposable[] _watches;

    private protected PortalTest() => _watches = [WatchWindows(Opened), Messenger.Subscribe<SoundManagementRequest>(Sounds.Add)];

    protected List<WindowMessage> Opened { get; } = [];

    protected List<SoundManagementRequest> Sounds { get; } = [];

    protected static EventPortalInfo HarbourPortal => EventMaster.Find(Harbour)!.EventPortalInfo!;

    protected SceneObject TopWindow => Stage.WindowsOf(HomeScene).Top!;

    protected string? Music => Sounds.FindLast(sound => sound.Channel == SoundChannel.BGM)?.Filename;

    public override void Dispose()
    {
        Array.ForEach(_watches, watch => watch.Dispose());
        base.Dispose();
    }

    /// <summary>The text of a table's end time that lies so far ahead.</summary>
    protected static string In(TimeSpan time) => WallClock.FormatInJapan(WallClock.Instance.NowUTC + time, "yyyy-MM-dd HH:mm:ss");

    protected bool IsShown<T>() where T : Component => Driver.FindAll<T>().Any();

    protected T Shown<T>() where T : Component => Driver.FindAll<T>().Single();

    protected void Press(string nameOrText, SceneObject? within = null)
    {
        Driver.Tap(nameOrText, within);
        Driver.Settle();
    }

    protected void TapBanner(int eventId)
    {
        Driver.Tap(Driver.FindAll<EventCellView>().Single(row => row.Event!.Master.EventId == eventId).Object);
        Driver.Settle();
    }

    /// <summary>From the home through the list, as a player who has seen the portals' help.</summary>
    protected void Visit(int eventId)
    {
        EnsureStarted();
        Preferences.Set("Harbour", 1);
        Preferences.Set("Expedition", 1);
        StartHome();
        Press("EventButton");
        TapBanner(eventId);
    }

    protected T WaitForScreen<T>() where T : Component
    {
        Driver.WaitUntil(() => IsShown<T>() && !LoadingOverlay.IsRaised, typeof(T).Name);
        Driver.Settle();
        return Shown<T>();
    }

    /// <summary>Taps the top window's own way out.</summary>
    protected void GoBack()
    {
        Driver.Tap(Driver.Find("BackButton", TopWindow) ?? TopWindow.Find<WindowDestroyButton>()!.Object);
        Driver.Settle();
    }
}
