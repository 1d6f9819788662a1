/*
 * Plays its piece on pointer down and returns to the remembered music on pointer up; while the
 * address is empty, both are ignored.
 */
namespace Quillfen.Game.UI;

/// <summary>Plays a piece of music while it is held.</summary>
public sealed class BGMPreviewButton : Button
{
    private SoundManagementRequest? _before;

    public string BgmAddress { get; private set; } = "";

    public void Init(string address)
    {
        BgmAddress = address;
        // The music to return to is captured here, not at the press, so call Init while that music
        // is playing.
        _before = SoundManager.Instance.NowPlayBGMRequest;
    }

    public void PlayBGM() =>
        Audio.PlayBGM(BgmAddress);

    public void PlayBeforeBGM() => Audio.ReturnToBGM(_before);

    protected override void OnStarted()
    {
        this.OnPointerDownAsObservable().Where(_ => BgmAddress.Length > 0).Subscribe(_ => PlayBGM()).AddTo(this);
        this.OnPointerUpAsObservable().Where(_ => BgmAddress.Length > 0).Subscribe(_ => PlayBeforeBGM()).AddTo(this);
    }
}
