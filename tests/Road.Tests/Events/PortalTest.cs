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
    protected static string In(TimeSpan time) => JapanTime.Format(WallClock.Instance.NowUTC + time, "yyyy-MM-dd HH:mm:ss");

    protected void TapBanner(int eventId) =>
        TapAndSettle(Driver.FindAll<EventCellView>().Single(row => row.Event!.Master.EventId == eventId).Object);

    /// <summary>From the home through the list, as a player who has seen the portals' help.</summary>
    protected void Visit(int eventId)
    {
        EnsureStarted();
        Preferences.Set("Harbour", 1);
        Preferences.Set("Expedition", 1);
        StartHome();
        TapAndSettle("EventButton");
        TapBanner(eventId);
    }

    /// <summary>Taps the top window's own way out.</summary>
    protected void GoBack() => TapAndSettle(Driver.Find("BackButton", TopWindow) ?? TopWindow.Find<WindowDestroyButton>()!.Object);
}
