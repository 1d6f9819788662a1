/*
 * Ties three volume sliders and two notification toggles to their stored settings. OnCreated puts
 * the stored value into each control before it subscribes to changes. A slider's change goes
 * through SetVolume to the store and then to the sound manager, and a toggle's change goes to the
 * push notification manager.
 */
namespace Quillfen.Game.Option;

/// <summary>Volumes and notifications. Every change is stored and applied at once; opening stores nothing.</summary>
public sealed class ConfigPresenter : Component
{
    private const string SampleVoice = "voice_player1_action";

    [Fill] public Slider BGMVolume { get; set; } = null!;
    [Fill] public Slider SEVolume { get; set; } = null!;
    [Fill] public Slider VoiceVolume { get; set; } = null!;
    [Fill] public Toggle InformationNotification { get; set; } = null!;
    [Fill] public Toggle SalesNotificationToggle { get; set; } = null!;

    private static PushNotificationManager Notifications => PushNotificationManager.Instance;

    public static void SetVolume(SoundChannel channel, float value)
    {
        SoundVolume.SetVolume(channel, value);
        // The manager is told the channel but not the value, so the value has to be stored before
        // this call.
        SoundManager.Instance.SetVolume(channel);
    }

    /// <summary>
    /// Information notices are the first entry of Topics, so the order of that list matters here.
    /// </summary>
    public static void SetInformationNotification(bool isSet) =>
        Notifications.SetTopicSubscribePrefs(PushNotificationManager.Topics[0].Name, isSet);

    public static void SetSalesNotification(bool isSet) => Notifications.SetSalesNotificationPrefs(isSet);

    public static void PlaySE() => Audio.PlaySE(SEAddressConstant.SystemSEType.Click);

    public static void PlayVoice() => Audio.PlayVoice(SampleVoice);

    /// <summary>The music needs no sample: it is playing.</summary>
    public static void PlayVolumeSound(SoundChannel channel)
    {
        if (channel == SoundChannel.SE)
        {
            PlaySE();
        }
        else if (channel == SoundChannel.Voice)
        {
            PlayVoice();
        }
    }

    protected override void OnCreated()
    {
        Bind(BGMVolume, SoundChannel.BGM);
        Bind(SEVolume, SoundChannel.SE);
        Bind(VoiceVolume, SoundChannel.Voice);
        InitToggles();
    }

    private void Bind(Slider slider, SoundChannel channel)
    {
        slider.Value = SoundVolume.GetVolume(channel);
        // Skip(1) drops the first value of the stream, so that the volume just read above isn't
        // stored and applied again.
        slider.OnValueChangedAsObservable().Skip(1).Subscribe(value => SetVolume(channel, value)).AddTo(this);
        // The sample waits until the slider is let go; played on each change, it would start over
        // and over during a drag.
        slider.OnPointerUpAsObservable().Subscribe(_ => PlayVolumeSound(channel)).AddTo(this);
    }

    private void InitToggles()
    {
        SalesNotificationToggle.IsOn = Notifications.GetSalesNotificationEnable();
        InformationNotification.IsOn = Notifications.GetInformationNotificationEnable();
        InformationNotification.OnValueChangedAsObservable().Skip(1).Subscribe(SetInformationNotification).AddTo(this);
        SalesNotificationToggle.OnValueChangedAsObservable().Skip(1).Subscribe(SetSalesNotification).AddTo(this);
    }
}
