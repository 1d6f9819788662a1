/*
 * Fills a form from the current profile and sends the edited name, body, voice and gender back as
 * one new profile. OnEnabled reloads the values, while OnStarted connects the buttons. A tap on a
 * choice goes through Choose, which stores the value, clears the saved state and redraws the rows.
 * The three private fields, not the buttons, hold what Registration sends.
 */
using Quillfen.Tools;

namespace Quillfen.Game.PlayerMaking;

/// <summary>Lets a registered player change name, body, voice and gender.</summary>
public sealed class PlayerRegistration : Component
{
    private BodyType _body;
    private VoiceType _voice;
    private Gender _gender;

    [Fill] public TextField NameArea { get; set; } = null!;

    /// <summary>The buttons of each row are ordered by value.</summary>
    [Fill] public List<IndexableButton> UserBodyType { get; set; } = [];
    [Fill] public List<IndexableButton> UserVoiceType { get; set; } = [];
    [Fill] public List<IndexableButton> UserGenderType { get; set; } = [];
    [Fill] public Button RegistButton { get; set; } = null!;

    /// <summary>From a saving until the next change.</summary>
    public ReactiveProperty<bool> IsSaved { get; } = new(false);

    public async Task Registration()
    {
        // IsSaved turns true only once this await has completed; an exception here leaves it as it
        // was.
        await UserAPIConnector.EditUser(new UserProfile(NameArea.Text, _body, _voice, _gender)).EndWith(this);
        IsSaved.Value = true;
    }

    /// <summary>Unsaved changes are discarded whenever the form is shown again.</summary>
    protected override void OnEnabled()
    {
        // Without a profile the fields and rows keep what they had.
        if (UserProfile.Instance is not { } profile)
        {
            return;
        }

        (_body, _voice, _gender) = (profile.BodyType, profile.VoiceType, profile.Gender);
        NameArea.Text = profile.UserName;
        DrawIconFrame();
    }

    protected override void OnStarted()
    {
        UserBodyType.OnChosen(this, number => Choose(() => _body = (BodyType)number));
        UserVoiceType.OnChosen(this, number => Choose(() => _voice = (VoiceType)number));
        UserGenderType.OnChosen(this, number => Choose(() => _gender = (Gender)number));
        // An empty name disables the button, and an edit of the name also ends the saved state.
        NameArea.OnTextChanged.Subscribe(name => (RegistButton.Interactable, IsSaved.Value) = (name.Length > 0, false)).AddTo(this);
        RegistButton.OnTap(this, Registration);
    }

    private void Choose(Action change)
    {
        // The change must come first, because DrawIconFrame reads the fields that it sets.
        change();
        IsSaved.Value = false;
        DrawIconFrame();
    }

    private void DrawIconFrame()
    {
        UserBodyType.DimOthers((int)_body);
        UserVoiceType.DimOthers((int)_voice);
        UserGenderType.DimOthers((int)_gender);
    }
}
