using Quillfen.Game.Sales;
using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Data;

/// <summary>An object that can be serialised as request parameters.</summary>
public interface IParametable
{
    JObject GetParameters();
}

/// <summary>The player's profile. Values that can change while a screen is open are observable.</summary>
public sealed class UserProfile : IParametable
{
    public const string BaseResourceName = "player";

    private readonly ReactiveProperty<int> _userRank = new(1);
    private readonly ReactiveProperty<int> _userTotalExp = new(0);

    public UserProfile(string name, BodyType bodyType, VoiceType voiceType, Gender gender) =>
        (UserName, BodyType, VoiceType, Gender) = (name, bodyType, voiceType, gender);

    public UserProfile(int playerId, string name, BodyType bodyType, VoiceType voiceType, Gender gender)
        : this(name, bodyType, voiceType, gender) => PlayerId = playerId;

    public UserProfile(JObject json) => UpdateUserProfile(json);

    /// <summary>Null before the server has sent the profile.</summary>
    public static UserProfile? Instance { get; private set; }

    // Choices made in windows; kept until the program exits.
    public static bool IsSkipBattleRestartConfirmWindow { get; set; }
    public static bool IsSkipTemporaryBeforeTeamConfirmWindow { get; set; }
    public static bool? UseTemporaryBeforeTeam { get; set; }

    /// <summary>The sales notifications that were already shown.</summary>
    public static List<NotificationType> CompletedNotificationType { get; set; } = [];

    public int PlayerId { get; set; }
    public BodyType BodyType { get; set; }
    public VoiceType VoiceType { get; set; }
    public Gender Gender { get; set; }
    public int ActiveTeamId { get; set; } = 1;
    public int ActiveSupportTeamId { get; set; } = 1;
    public int LoginBonusCount { get; set; }
    public int TotalLoginDays { get; set; }
    public TutorialFlags TutorialFlags { get; set; } = new();
    public bool IsParallelWeaponReleased { get; set; }
    public UserStamina? Stamina => UserStamina.Instance;

    public string UserName { get; set; } = "";

    public int UserRank
    {
        get => _userRank.Value;
        set => _userRank.Value = value;
    }

    public int UserTotalExp
    {
        get => _userTotalExp.Value;
        set => _userTotalExp.Value = value;
    }

    public ReadOnlyReactiveProperty<int> ReactiveUserRank => _userRank;
    public ReadOnlyReactiveProperty<int> ReactiveUserTotalExp => _userTotalExp;

    /// <summary>Updates the profile, or creates a new one after a login.</summary>
    public static void CreateUserProfile(JObject json, bool reload)
    {
        if (Instance is not null && !reload)
        {
            Update(json);
            return;
        }

        Instance = new UserProfile(json);
        TeamRequests.StartAnew();
    }

    public static void Update(JObject json) => Instance?.UpdateUserProfile(json);

    /// <summary>Fields missing from the JSON object keep their values.</summary>
    public void UpdateUserProfile(JObject json)
    {
        PlayerId = (int?)json["playerId"] ?? PlayerId;
        UserName = (string?)json["playerName"] ?? UserName;
        BodyType = (BodyType)((int?)json["bodyTypeId"] ?? (int)BodyType);
        VoiceType = (VoiceType)((int?)json["voiceTypeId"] ?? (int)VoiceType);
        Gender = (Gender)((int?)json["genderId"] ?? (int)Gender);
        ActiveTeamId = (int?)json["activeTeamId"] ?? ActiveTeamId;
        ActiveSupportTeamId = (int?)json["activeSupportTeamId"] ?? ActiveSupportTeamId;
        UserRank = (int?)json["userRank"] ?? UserRank;
        UserTotalExp = (int?)json["userTotalExp"] ?? UserTotalExp;
        LoginBonusCount = (int?)json["loginBonusCount"] ?? LoginBonusCount;
        TotalLoginDays = (int?)json["totalLoginDays"] ?? TotalLoginDays;
        IsParallelWeaponReleased = (bool?)json["isParallelWeaponReleased"] ?? IsParallelWeaponReleased;
        if (json["tutorialFlags"] is JObject flags)
        {
            TutorialFlags = DataJson.Convert<TutorialFlags>(flags) ?? TutorialFlags;
            UnsavedTutorialFlags.AddTo(TutorialFlags, PlayerId);
        }
    }

    public JObject GetParameters() => new()
    {
        ["playerName"] = UserName,
        ["bodyTypeId"] = (int)BodyType,
        ["voiceTypeId"] = (int)VoiceType,
        ["genderId"] = (int)Gender,
    };

    /// <summary>Marks a tutorial as finished at once and tells the server without waiting for it.</summary>
    public void SetTutorialFlag(TutorialType tutorial)
    {
        TutorialFlags.SetFlags(tutorial, true);
        UnsavedTutorialFlags.Save(PlayerId, tutorial).Forget();
    }

    public string GetBodyResourceName() => BaseResourceName + (int)BodyType;

    public string GetVoiceResourceName() => BaseResourceName + (int)VoiceType;

    /// <summary>What the voice was called when it was chosen.</summary>
    public string GetVoiceActorName() => GameText.Find($"UI_VOICE_{VoiceType:D}") ?? "";
}
