using Quillfen.Game.Quest;
using Quillfen.Game.Title;

namespace Quillfen.Game.Startup;

/// <summary>The title screen: music, title voice, data management tools, and the tap that starts the game.</summary>
public sealed partial class TitlePresenter : Component
{
    [Fill] public Button DataTransferButton { get; set; } = null!;
    [Fill] public Button CacheButton { get; set; } = null!;
    [Fill] public Button ReloadButton { get; set; } = null!;
    [Fill] public SceneObject DataTransferWindow { get; set; } = null!;
    [Fill] public SceneObject CacheWindow { get; set; } = null!;
    [Fill] public SceneObject GameDataWindow { get; set; } = null!;

    /// <summary>Covers the title below the tools.</summary>
    [Fill] public Button TapArea { get; set; } = null!;

    /// <summary>The title's music.</summary>
    [Fill] public SoundSetter Sound { get; set; } = null!;
    [Fill(Optional = true)] public TitleCallVoiceSetter? TitleCallSetter { get; set; }

    /// <summary>The title was tapped at least once.</summary>
    public bool IsTouched { get; private set; }

    /// <summary>The opening animation has ended.</summary>
    public bool TimelineInitEnd { get; private set; }

    /// <summary>Called at the end of the opening animation. A tap made during the animation takes effect now.</summary>
    public void StartLoginFromTimeline()
    {
        TimelineInitEnd = true;
        if (IsTouched)
        {
            StartLogin().Forget();
        }
    }

    public void CreatePopup(SceneObject popup) => popup.ActiveSelf = true;

    protected override void OnStarted()
    {
        QuestManager.CloseEndPanels();
        Sound.PlaySound();
        TitleCallSetter?.Play().Forget();
        PushNotificationManager.Instance.Initialize();
        DataTransferButton.OnTap(this, () => CreatePopup(DataTransferWindow));
        CacheButton.OnTap(this, () => CreatePopup(CacheWindow));
        ReloadButton.OnTap(this, () => CreatePopup(GameDataWindow));
        TapArea.OnTap(this, Touch);
        Messenger.Receive<OpenDataTransferMessage>().Subscribe(_ => CreatePopup(DataTransferWindow)).AddTo(this);
        Messenger.Receive<LoginStartMessage>().Subscribe(_ => RunExclusively(Login).Forget()).AddTo(this);
    }

    private void Touch()
    {
        IsTouched = true;
        if (TimelineInitEnd)
        {
            StartLogin().Forget();
        }
    }
}
