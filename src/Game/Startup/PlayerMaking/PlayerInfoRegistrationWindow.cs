using Quillfen.Tools;

namespace Quillfen.Game.PlayerMaking;

/// <summary>Step 3 of player creation: name and gender.</summary>
public sealed class PlayerInfoRegistrationWindow : WindowBase
{
    private const string GenderHelpWindow = "GenderHelpWindow";

    /// <summary>In UTF-16 units; the server rejects longer names.</summary>
    private const int LongestName = 10;

    [Fill] public TextField InputField { get; set; } = null!;

    /// <summary>Ordered by gender value.</summary>
    [Fill] public List<IndexableButton> GenderButtons { get; set; } = [];
    [Fill] public CharacterDicingImage CharacterDicingImage { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;
    [Fill] public Button HelpButton { get; set; } = null!;

    public Gender NowSelectGender { get; private set; } = Gender.Male;

    public override void Initialization(WindowMessage message)
    {
        GenderButtons.OnChosen(this, number => SetGenderButton(NowSelectGender = (Gender)number));
        InputField.Limit = LongestName;
        InputField.OnTextChanged.Subscribe(name => OKButton.Interactable = name.Length > 0).AddTo(this);
        InitializationAsync(message.Json ?? []).Forget();
    }

    public void SetGenderButton(Gender gender) => GenderButtons.MarkChosen((int)gender);

    public void CloseWindow() => Close();

    protected override void OnStarted()
    {
        CloseButton.OnClickAsObservable().Subscribe(_ => CloseWindow()).AddTo(this);
        HelpButton.OnClickAsObservable().Subscribe(_ => Messenger.Publish(
            WindowMessage.CreateOpenFrontWindow(SceneName, GenderHelpWindow))).AddTo(this);
    }

    private async Task InitializationAsync(JObject json)
    {
        var body = Enum.Parse<BodyType>(json.Value<string>("body")!);
        var voice = Enum.Parse<VoiceType>(json.Value<string>("voice")!);
        OKButton.OnClickAsObservable().Subscribe(_ => OpenConfirmWindow(voice, body)).AddTo(this);
        try
        {
            await CharacterDicingImage.SetFigure(PlayerPictures.FigureOf(body), "", 0);
        }
        finally
        {
            Messenger.Publish(new LoadMessage(isComplete: true, displayTips: false));
        }
    }

    private void OpenConfirmWindow(VoiceType voice, BodyType body)
    {
        Messenger.Publish(new LoadMessage(isComplete: false, displayTips: false));
        Messenger.Publish(WindowMessage.CreateResumeConfirmWindow(SceneName, InputField.Text, voice, body, NowSelectGender));
    }
}
