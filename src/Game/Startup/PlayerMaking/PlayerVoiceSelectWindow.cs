using Quillfen.Tools;

namespace Quillfen.Game.PlayerMaking;

/// <summary>Step 2 of player creation: the voice.</summary>
public sealed class PlayerVoiceSelectWindow : WindowBase
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    /// <summary>Ordered by voice value.</summary>
    [Fill] public List<IndexableButton> VoiceButtons { get; set; } = [];
    [Fill] public CharacterDicingImage CharacterDicingImage { get; set; } = null!;

    public VoiceType NowSelectType { get; private set; } = VoiceType.A;

    public BodyType NowSelectBodyType { get; private set; }

    public override void Initialization(WindowMessage message)
    {
        if (message.Json?.Value<bool?>("firstRegistration") == true)
        {
            NowSelectBodyType = Enum.Parse<BodyType>(message.Json.Value<string>("body")!);
            OKButton.OnClickAsObservable().Subscribe(_ => OpenPlayerInfoRegistWindow(NowSelectBodyType)).AddTo(this);
            CharacterDicingImage.SetFigure(PlayerPictures.FigureOf(NowSelectBodyType), "", 0).Forget();
        }

        Messenger.Publish(new LoadMessage(isComplete: true, displayTips: false));
    }

    public void SetVoiceTypeButton(VoiceType voice) => VoiceButtons.MarkChosen((int)voice);

    public void OpenPlayerInfoRegistWindow(BodyType body) => Messenger.Publish(
        WindowMessage.CreatePlayerInfoRegistrationWindow(SceneName, true, NowSelectType, body));

    protected override void OnStarted()
    {
        CloseButton.OnClickAsObservable().Subscribe(_ => Close()).AddTo(this);
        VoiceButtons.OnChosen(this, number => SetVoiceTypeButton(NowSelectType = (VoiceType)number));
    }
}
