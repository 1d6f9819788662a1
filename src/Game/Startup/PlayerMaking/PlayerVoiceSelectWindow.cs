/*
 * Lets the player pick a voice and passes it on together with the body chosen earlier.
 * Initialization takes the body from the message and prepares OK, while OnStarted connects the
 * voice buttons. A tap on OK publishes a message that opens the next window with both values.
 */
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
        if (message.Read("firstRegistration", false))
        {
            NowSelectBodyType = message.Read<BodyType>("body");
            // NowSelectType is read when OK is tapped, so the latest choice is sent, or A if no
            // button was used.
            OKButton.OnTap(this, () => OpenPlayerInfoRegistWindow(NowSelectBodyType));
            CharacterDicingImage.SetFigure(PlayerPictures.FigureOf(NowSelectBodyType), "", 0).Forget();
        }
    }

    public void SetVoiceTypeButton(VoiceType voice) => VoiceButtons.MarkChosen((int)voice);

    public void OpenPlayerInfoRegistWindow(BodyType body) =>
        WindowMessage.CreatePlayerInfoRegistrationWindow(SceneName, true, NowSelectType, body).Publish();

    protected override void OnStarted()
    {
        CloseButton.OnTap(this, () => Close());
        // The assignment inside the argument stores the voice before its button is marked.
        VoiceButtons.OnChosen(this, number => SetVoiceTypeButton(NowSelectType = (VoiceType)number));
        SetVoiceTypeButton(NowSelectType);
    }
}
