using Quillfen.Game.AccountTransfer;
using Quillfen.Game.Quest;

namespace Quillfen.Game.PlayerMaking;

/// <summary>The last step of player creation: confirms the choices, creates the account and starts the first quest.</summary>
public sealed class ResumeConfirmWindow : WindowBase
{
    private const int FirstQuest = 101001;

    /// <summary>True once the account exists on the server, so that a retry only logs in.</summary>
    private bool _isRegistered;

    [Fill] public Text Name { get; set; } = null!;
    [Fill] public Text Gender { get; set; } = null!;
    [Fill] public Image IconImage { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        var name = message.Read<string>("name");
        var gender = message.Read<Gender>("gender");
        var voice = message.Read<VoiceType>("voice");
        var body = message.Read<BodyType>("body");
        Name.Value = name;
        DrawGender(gender);
        OKButton.OnTap(this, () => Begin(name, gender, body, voice));
        if (PlayerPictures.IconOf(body) is { Length: > 0 } icon)
        {
            await UniUtility.SetFigure(IconImage, icon, this);
        }
    }

    /// <summary>Creates the account, unless an earlier try has, and logs in to it.</summary>
    public async Task<LoginResultStatus> Registration(string name, Gender gender, BodyType body, VoiceType voice)
    {
        if (!_isRegistered)
        {
            var profile = new UserProfile(name, body, voice, gender);
            await SavedBattles.ForgetAfter(UserAPIConnector.RegistUser(profile)).EndWith(this);
            _isRegistered = true;
        }

        return await UserAPIConnector.LoginUser(checkNewData: false).EndWith(this);
    }

    public void StartTutorial() => QuestManager.Instance.StartQuest(FirstQuest, false, false, SceneName);

    public void DrawGender(Gender gender)
    {
        var key = gender switch
        {
            Data.Gender.Male => "UI_MALE",
            Data.Gender.Female => "UI_FEMALE",
            Data.Gender.Other => "UI_OTHER",
            _ => null,
        };
        if (key != null)
        {
            Gender.Value = GameText.Get(key);
        }
    }

    protected override void OnStarted()
    {
        CancelButton.OnTap(this, () => Close());

        // Until the player is made it is the name that the server refuses, and the window below has the field for it.
        Messenger.Receive<RequestRefusedMessage>().Where(_ => !_isRegistered).Subscribe(_ => Close()).AddTo(this);
    }

    private async Task Begin(string name, Gender gender, BodyType body, VoiceType voice)
    {
        using var overlay = LoadingOverlay.Raise();
        if (await Registration(name, gender, body, voice) == LoginResultStatus.Correct)
        {
            LoadingOverlay.RaiseForScene();
            StartTutorial();
        }
    }
}
