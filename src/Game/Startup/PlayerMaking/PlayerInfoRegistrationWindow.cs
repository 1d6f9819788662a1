/*
 * Collects the name and gender and passes them on to the confirmation window, together with the
 * body and voice received in the message. InitializationAsync sets up the controls and returns the
 * task that loads the figure.
 */
using Quillfen.Tools;

namespace Quillfen.Game.PlayerMaking;

/// <summary>Step 3 of player creation: name and gender.</summary>
public sealed class PlayerInfoRegistrationWindow : WindowBase
{
    /// <summary>In UTF-16 units; the server rejects longer names.</summary>
    private const int LongestName = 10;

    [Fill] public TextField InputField { get; set; } = null!;

    /// <summary>Ordered by gender value.</summary>
    [Fill] public List<IndexableButton> GenderButtons { get; set; } = [];
    [Fill] public CharacterDicingImage CharacterDicingImage { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    /// <summary>
    /// The preselection lets the player go on without tapping a gender button.
    /// </summary>
    public Gender NowSelectGender { get; private set; } = Gender.Male;

    public override Task InitializationAsync(WindowMessage message)
    {
        // OnChosen passes the button's index plus 1, which is cast directly to Gender: index 0
        // gives the value 1. The buttons must therefore keep the order of the enum.
        GenderButtons.OnChosen(this, number => SetGenderButton(NowSelectGender = (Gender)number));
        SetGenderButton(NowSelectGender);
        InputField.Limit = LongestName;
        InputField.OnTextChanged.Subscribe(name => OKButton.Interactable = name.Length > 0).AddTo(this);
        var body = message.Read<BodyType>("body");
        var voice = message.Read<VoiceType>("voice");
        // Body and voice are fixed here, but the name and gender are read when the button is
        // tapped, so the latest input counts.
        OKButton.OnTap(this, () => OpenConfirmWindow(voice, body));
        return CharacterDicingImage.SetFigure(PlayerPictures.FigureOf(body), "", 0);
    }

    public void SetGenderButton(Gender gender) => GenderButtons.MarkChosen((int)gender);

    public void CloseWindow() => Close();

    protected override void OnStarted() => CloseButton.OnTap(this, CloseWindow);

    private void OpenConfirmWindow(VoiceType voice, BodyType body) =>
        WindowMessage.CreateResumeConfirmWindow(SceneName, InputField.Text, voice, body, NowSelectGender).PublishWithOverlay();
}
