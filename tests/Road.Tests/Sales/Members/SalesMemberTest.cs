namespace Quillfen.Tests;

/// <summary>The grown player's sales, with the notifications and sounds that they cause.</summary>
public abstract class SalesMemberTest : PlayerTest
{
    protected const string StartPath = "/api/sales/start";

    private readonly IDisposable[] _subscriptions;

    private protected SalesMemberTest() => _subscriptions =
    [
        Messenger.Subscribe<PushNotificationMessage>(Notifications.Add),
        Messenger.Subscribe<SoundManagementRequest>(request => Sounds.Add(request.Filename)),
    ];

    protected List<PushNotificationMessage> Notifications { get; } = [];

    protected List<string> Sounds { get; } = [];

    protected IEnumerable<string> StartVoices => Sounds.Where(sound => sound.EndsWith("_salesStart"));

    public override void Dispose()
    {
        Array.ForEach(_subscriptions, subscription => subscription.Dispose());
        base.Dispose();
    }

    protected T One<T>() where T : Component => Driver.FindAll<T>().Single();

    /// <summary>Taps a button of the topmost popup of a type, where others may have one of the same name.</summary>
    protected void TapIn<T>(string name) where T : Component
    {
        Driver.Tap(name, within: One<T>().Object);
        Driver.Settle();
    }

    protected void TapAndSettle(string name)
    {
        Tap(name);
        Driver.Settle();
    }

    /// <summary>Answers the network's error popup by giving up.</summary>
    protected void GiveUp()
    {
        Driver.WaitUntil(() => Driver.FindAll("CancelButton").Exists(IsGiveUpButton), "the error popup");
        Driver.Tap(Driver.FindAll("CancelButton").Find(IsGiveUpButton)!);
        Driver.Settle();

        bool IsGiveUpButton(SceneObject button) => button.FindAbove<WindowManager>() is null && Driver.CanReach(button);
    }

    protected static int RunningJob(int slot) => UserSales.FindByAllocationId(slot)?.SalesId ?? 0;
}
