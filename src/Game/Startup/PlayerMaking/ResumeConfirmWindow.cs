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

    public override void Initialization(WindowMessage message) => InitializationAsync(message.Json ?? []).Forget();

    /// <summary>Creates the account, unless an earlier try has, and logs in to it.</summary>
    public async Task<LoginResultStatus> Registration(string name, Gender gender, BodyType body, VoiceType voice)
    {
        if (!_isRegistered)
        {
            _isRegistered = await UserAPIConnector.RegistUser(new UserProfile(name, body, voice, gender));
            if (!_isRegistered)
            {
                return LoginResultStatus.Canceled;
            }

            SavedBattles.Forget();
        }

        return await UserAPIConnector.LoginUser(checkNewData: false);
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
            Gender.Value = TextBundle.Instance.GetText(key);
        }
    }

    protected override void OnStarted() => CancelButton.OnClickAsObservable().Subscribe(_ => Close()).AddTo(this);

    private async Task InitializationAsync(JObject json)
    {
        var name = json.Value<string>("name") ?? "";
        var gender = (Gender)json.Value<int>("gender");
        var voice = (VoiceType)json.Value<int>("voice");
        var body = Enum.Parse<BodyType>(json.Value<string>("body")!);
        Name.Value = name;
        DrawGender(gender);
        OKButton.OnClickAsObservable().Subscribe(_ => Begin(name, gender, body, voice).Forget()).AddTo(this);
        try
        {
            if (PlayerPictures.IconOf(body) is { Length: > 0 } icon)
            {
                await UniUtility.SetFigure(IconImage, icon, this);
            }
        }
        finally
        {
            Messenger.Publish(new LoadMessage(isComplete: true, displayTips: false));
        }
    }

    private async Task Begin(string name, Gender gender, BodyType body, VoiceType voice)
    {
        Messenger.Publish(new LoadMessage(isComplete: false, displayTips: false));
        var status = LoginResultStatus.Canceled;
        try
        {
            status = await Registration(name, gender, body, voice);
        }
        finally
        {
            // On success the quest's first event closes the loading overlay; on failure it must be closed here.
            if (status != LoginResultStatus.Correct)
            {
                Messenger.Publish(new LoadMessage(isComplete: true, displayTips: false));
            }
        }

        if (status == LoginResultStatus.Correct)
        {
            StartTutorial();
        }
    }
}
