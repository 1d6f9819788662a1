using Quillfen.Game.Sales;

namespace Quillfen.Tests;

/// <summary>The grown player's slots: the first job is over, the second has five and a half hours to go, the third slot is empty.</summary>
public abstract class SlotTest : PlayerTest
{
    protected const string Finished = "店先で一曲", Running = "岩を笑わせる";

    private readonly IDisposable _listening;

    private protected SlotTest() => _listening = R3.Disposable.Combine(
        Messenger.Subscribe<PushNotificationMessage>(Notifications.Add),
        Messenger.Subscribe<WindowMessage>(message => LastOpened = message.Address ?? LastOpened),
        Messenger.Subscribe<SoundManagementRequest>(request => Sounds.Add(request.Filename)));

    protected List<PushNotificationMessage> Notifications { get; } = [];

    protected List<string> Sounds { get; } = [];

    /// <summary>The address of the window that was asked for last.</summary>
    protected string LastOpened { get; private set; } = "";

    protected SalesStatusPresenter Slots => Shown<SalesStatusPresenter>();

    protected int EmptySlots => Driver.FindAll(GameText.Get("UI_SALES_SLOT_EMPTY")).Count;

    public override void Dispose()
    {
        _listening.Dispose();
        base.Dispose();
    }

    protected void OpenSlots(string? changes = null)
    {
        EnsureStarted(changes);
        Open(nameof(SceneCategory.Add_Sales), []);
        Driver.Settle();
    }

    /// <summary>The heroes among these who have said this line.</summary>
    protected List<int> Speakers(VoiceKind kind, IEnumerable<UserHeroCard> heroes) =>
        [.. heroes.Select(hero => hero.CardId).Where(id => Sounds.Contains(CardMaster.Find(id)!.GetVoiceFilename(kind)))];
}
