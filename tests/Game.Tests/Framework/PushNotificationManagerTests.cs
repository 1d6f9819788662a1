/*
 * Tests that sales jobs become local notifications and that the player's switch cancels them. The
 * constructor loads texts, cards, a server time and three sales slots, and a Notebook takes the
 * place of the device's notifier to record each call as a line of text.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class PushNotificationManagerTests : GameTest
{
    private readonly Notebook _notebook = new();
    private readonly PushNotificationManager _manager;

    public PushNotificationManagerTests()
    {
        _manager = PushNotificationManager.Instance;
        // Set before Initialize, so that everything the manager does from then on reaches the
        // notebook.
        _manager.Notifier = _notebook;
        _manager.Initialize();
        Mount(("Japanese", "{\"UI_SALES_CLOSING_NOTICE\":\"Done\",\"UI_HAVE_RETURNED_FROM_SALES\":\"{0} is back\"}"));
        Run(() => TextBundle.Initialize(loadFromBuildIn: true));
        CardMaster.Load("{\"11\":{\"heroCardId\":11,\"cardName\":\"Aki\"}}");
        UserHeroCard.Load("{\"11\":{\"heroCardId\":11}}");
        WallClock.Instance.UpdateServerTime("2026-04-01 00:00:00");
        // Only slot 1 is still running, with 59 minutes 59 seconds or 3599 seconds left. Slot 2
        // ended an hour before the server time, and slot 3 has no job.
        UserSales.Load(
            """
            {
              "1": {"slotId": 1, "salesId": 5, "endAt": "2026-04-01 00:59:59", "members": [{"heroCardId": 11}]},
              "2": {"slotId": 2, "salesId": 6, "endAt": "2026-03-31 23:00:00", "members": [{"heroCardId": 11}]},
              "3": {"slotId": 3, "salesId": 0}
            }
            """);
    }

    [Fact]
    public void RunningJobsAreAnnouncedUntilThePlayerSwitchesThemOff()
    {
        Assert.True(_manager.GetSalesNotificationEnable());

        // The notification is set by the device's clock, not the server's, so the expected time is
        // bracketed by readings before and after the call.
        var before = DateTimeOffset.Now;
        _manager.SetSalesNotificationPrefs(true);
        Assert.Equal(["101 Done: Aki is back"], _notebook.Entries);
        Assert.InRange(_notebook.At, before.AddSeconds(3599), DateTimeOffset.Now.AddSeconds(3599));

        _notebook.Entries.Clear();
        _manager.SetSalesNotificationPrefs(false);
        // Switching off cancels the ids 100 to 106, whether or not something was scheduled under
        // them.
        Assert.Equal(Enumerable.Range(100, 7).Select(id => $"{id} off"), _notebook.Entries);

        _notebook.Entries.Clear();
        // While switched off, a request to schedule is dropped but a cancellation still goes
        // through.
        Messenger.Publish(new PushNotificationMessage("Done", "late", 10, 102));
        Messenger.Publish(new PushNotificationMessage(102));
        Assert.Equal(["102 off"], _notebook.Entries);
    }

    private sealed class Notebook : ILocalNotifications
    {
        public List<string> Entries { get; } = [];

        public DateTimeOffset At { get; private set; }

        public void Schedule(int id, string title, string text, DateTimeOffset at)
        {
            Entries.Add($"{id} {title}: {text}");
            At = at;
        }

        public void Cancel(int id) => Entries.Add($"{id} off");
    }
}
