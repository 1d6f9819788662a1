/*
 * Runs a timed music preview with a slider as its clock. Initialization remembers the current
 * music, wires the buttons and starts the preview at once. A timer set up in OnStarted advances
 * the slider while Playing is true, and reaching the slider's maximum ends the preview. The play
 * button, the time limit and closing the window all end it through ReStartBGM, which asks for the
 * earlier music again.
 */
namespace Quillfen.Game.UI;

/// <summary>Previews a piece of music before purchase, then restores the previous music.</summary>
public sealed class BGMPreviewWindow : WindowBase
{
    private const float StepSeconds = 0.1f;

    [Fill] public Button PlayButton { get; set; } = null!;
    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    /// <summary>The play button's look while music plays.</summary>
    [Fill] public SceneObject Stop { get; set; } = null!;
    [Fill] public SceneObject Play { get; set; } = null!;

    /// <summary>Seconds that a preview lasts.</summary>
    public float Time { get; set; } = 15;

    /// <summary>The music that was playing when the window opened; null if there was none.</summary>
    public SoundManagementRequest? Request { get; private set; }

    public bool Playing { get; private set; }

    public override void Initialization(WindowMessage message)
    {
        BeforeOpenWindow();
        var address = message.Read<string>("address");
        Title.Value = message.Read<string>("title");
        OpenWindowAction().Forget();
        // Must be read before PlayBGM below, or the preview itself could be remembered as the
        // earlier music.
        Request = SoundManager.Instance.NowPlayBGMRequest;
        PlayButton.OnTap(this, () =>
        {
            if (Playing)
            {
                ReStartBGM();
            }
            else
            {
                PlayBGM(address);
            }
        });
        CloseButton.OnTap(this, CloseWindow);
        PlayBGM(address);
    }

    public void PlayBGM(string address)
    {
        Slider.Value = 0;
        ShowPlaying(true);
        Audio.PlayBGM(address);
    }

    /// <summary>Ends the preview and resumes the earlier music.</summary>
    public void ReStartBGM()
    {
        ShowPlaying(false);
        Slider.Value = 0;
        // With no earlier music to resume, a stop request is published instead, so the preview
        // doesn't play on.
        Messenger.Publish(Request ?? SoundManagementRequest.CreateBGMRequestSub(SoundEvent.StopNow, "", false, 0));
    }

    public void CloseWindow()
    {
        // Skipped once the preview has ended, because the earlier music has been requested by
        // then.
        if (Playing)
        {
            ReStartBGM();
        }

        Close();
    }

    public void PlusSlider(float plusValue) => Slider.Value += plusValue;

    protected override void OnStarted()
    {
        // The slider counts in seconds: with Time at 15 and 0.1 added per tick, a preview ends
        // after about 150 ticks.
        Slider.Max = Time;
        Observable.Interval(TimeSpan.FromSeconds(StepSeconds)).Where(_ => Playing)
            .Subscribe(_ => PlusSlider(StepSeconds)).AddTo(this);
        Slider.OnValueChangedAsObservable().Where(value => Playing && value >= Slider.Max)
            .Subscribe(_ => ReStartBGM()).AddTo(this);
    }

    private void ShowPlaying(bool playing)
    {
        Playing = playing;
        Play.ActiveSelf = !playing;
        Stop.ActiveSelf = playing;
    }
}
