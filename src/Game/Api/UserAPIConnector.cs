using System.Globalization;
using System.Security.Cryptography;

namespace Quillfen.Game.Data;

public enum LoginResultStatus
{
    Correct = 0,

    /// <summary>The server knows no player for the stored key.</summary>
    NotFound = 2,

    /// <summary>The account is marked as deleted and can be restored.</summary>
    PreDeleted = 3,
}

/// <summary>The account requests, and the user key that identifies the player to the server.</summary>
public static class UserAPIConnector
{
    private static string? _userKey;
    private static string? _loggedInKey;

    /// <summary>The server's time at the last login.</summary>
    public static DateTimeOffset? LastLoginAt { get; private set; }

    /// <summary>False between a change of account and its login, while the records are still those of the earlier one.</summary>
    public static bool IsLoggedIn => _loggedInKey is not null && _loggedInKey == LoadUserKey();

    public static bool CheckUserRegisted() => UserKeyFile.Exists;

    public static string? LoadUserKey() => string.IsNullOrEmpty(_userKey) ? _userKey = UserKeyFile.Load() : _userKey;

    /// <summary>Clears the cached key, so that the next use reads the file again.</summary>
    public static void ResetUserKey() => _userKey = null;

    /// <summary>Creates the player and keeps the new key.</summary>
    public static Task RegistUser(UserProfile user) =>
        SaveUserKey(APIServerConnector.Post("/api/user/create", user.GetParameters(), needUserAuth: false));

    public static Task EditUser(UserProfile user) =>
        APIServerConnector.Post("/api/user/edit", user.GetParameters()).Send();

    public static async Task<LoginResultStatus> LoginUser(bool checkNewData)
    {
        if (!IsKeyReadable())
        {
            return LoginResultStatus.NotFound;
        }

        var request = AskForNews("/api/user/login");
        request.CheckNewClientVersion = request.CheckNewMasterDataVersion = checkNewData;
        request.RemovePostProcess(ResponseChecks.CheckPreDeleteUserStatus);
        await request.Send();
        if (request.Answer["preDeleted"] is JValue { Value: true })
        {
            return LoginResultStatus.PreDeleted;
        }

        if (request.Answer[UserDataAutoLoader.LoginUsers] is null or { Type: JTokenType.Null })
        {
            return LoginResultStatus.NotFound;
        }

        TakeOverPlayer(request);
        return LoginResultStatus.Correct;
    }

    /// <summary>The date in Japan has changed since the last login.</summary>
    public static bool IsNewDay => LastLoginAt is not { } last || JapanTime.Day(last) != JapanTime.Day(WallClock.Instance.NowUTC);

    /// <summary>
    /// The daily login, once per day in Japan time, which fetches the new day's data. Whatever judges by what begins anew at midnight
    /// awaits it first, or draws itself anew with the <see cref="NewDayMessage"/>.
    /// </summary>
    public static async Task ReloginUser()
    {
        if (!IsNewDay)
        {
            return;
        }

        var request = await AskForNews("/api/user/relogin").Send();
        UserDataAutoLoader.SyncPresentMessage(request.Answer);
        LoginBonusMaster.UpdateLoginBonusBoardFlag(request.JSONString);
        var loginAt = WallClock.Instance.NowUTC;
        await QuestAPIConnector.GetRegularScoreAttackInformation();
        NoteLogin(loginAt);
        Messenger.Publish(new NewDayMessage());
    }

    public static async Task CheckPopupInformation()
    {
        var request = await AskForNews("/api/user/login/popup/get").Send();
        UserInformationPopup.UpdatePopupURL(request.JSONString);
    }

    /// <summary>The code for transferring the account to another device.</summary>
    public static async Task<string> RegistPassword(string password)
    {
        var request = await APIServerConnector.Post("/api/user/inheriting/regist", new() { ["password"] = password })
            .WithoutVersionChecks().Send();
        return request.Need("inheritingCode").Value<string>()!;
    }

    /// <summary>Transfers an account to this device; all later requests use it.</summary>
    public static Task ConfirmPassword(string inheritingCode, string password) =>
        SaveUserKey(APIServerConnector.Post(
            "/api/user/inheriting/confirm",
            new() { ["inheritingCode"] = inheritingCode, ["password"] = password },
            needUserAuth: false));

    public static Task RepairStamina(IReadOnlyDictionary<UserItem, int> items) =>
        APIServerConnector.Post("/api/user/stamina/repair", new() { ["items"] = UseItem.ConvertSelectItemToJson(items) })
            .WithoutVersionChecks().Send();

    public static Task SetTutorialFlag(int tutorialFlag)
    {
        var request = APIServerConnector.Post("/api/user/tutorial/flag/key/set", new() { ["tutorialFlag"] = tutorialFlag });
        request.IsIndependent = true;
        return request.Send();
    }

    public static async Task SyncItems()
    {
        var request = await APIServerConnector.Get("/api/user/sync/items").Send();
        UserDataAutoLoader.SyncItems(request.Answer);
    }

    public static Task GetPurchaseStatus() =>
        APIServerConnector.Get("/api/user/purchase/status").AddPostProcess(ReloadPurchaseStatus).Send();

    public static Task SetBirthday(DateTime birthday) =>
        APIServerConnector.Post(
            "/api/user/birthday",
            new() { ["birthday"] = birthday.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) })
            .AddPostProcess(ReloadPurchaseStatus).Send();

    public static Task SetHomeCharacter(int cardType, int stockId) =>
        APIServerConnector.Post("/api/user/home/character", new() { ["cardType"] = cardType, ["stockId"] = stockId })
            .Send();

    public static Task DeleteAccount() => APIServerConnector.Post("/api/user/delete").Send();

    public static Task RestoreAccount() => APIServerConnector.Post("/api/user/restore").Send();

    /// <summary>The answer may tell what the server tells only once.</summary>
    private static APIServerConnector AskForNews(string path)
    {
        var request = APIServerConnector.Get(path);
        request.OutlastsChanges = true;
        return request;
    }

    /// <summary>A damaged key identifies no account, and the player must still be able to start a new game.</summary>
    private static bool IsKeyReadable()
    {
        try
        {
            LoadUserKey();
            return true;
        }
        catch (CryptographicException failure)
        {
            Log.Error(failure, "The player's key is damaged");
            return false;
        }
    }

    /// <summary>The previous player's tables and cache must not mix with this player's records.</summary>
    private static void TakeOverPlayer(APIServerConnector request)
    {
        var key = LoadUserKey();
        if (_loggedInKey is not null && _loggedInKey != key)
        {
            UserDataAutoLoader.Clear();
            ServerDataCacher.Clear();
            UnansweredRequests.Forget();
            UserInformationPopup.PopupURL = "";
        }

        _loggedInKey = key;
        UserDataAutoLoader.DeployUserData(request.Answer);
        LoginBonusMaster.UpdateLoginBonusBoardFlag(request.JSONString);
        UserInformationPopup.UpdatePopupURL(request.JSONString);
        NoteLogin(WallClock.Instance.NowUTC);
        UnsavedTutorialFlags.SendAgain(UserProfile.Instance?.PlayerId ?? 0);
    }

    private static void NoteLogin(DateTimeOffset loginAt)
    {
        if (IsNewDay)
        {
            UnansweredRequests.NoteGoneOn(); // The day's missions and offers look like yesterday's, and are others.
        }

        LastLoginAt = loginAt;
    }

    /// <summary>Sends a request that the server answers with a key, and makes that the device's key.</summary>
    private static async Task SaveUserKey(APIServerConnector request)
    {
        request.WithoutVersionChecks().RequireText("key");
        await UserKeyFile.Obtain(async () => (string)(await request.Send()).Need("key")!);
        ResetUserKey();
    }

    private static void ReloadPurchaseStatus(string answer, APIServerConnector request) =>
        UserPurchaseStatus.ReloadStatus(answer);
}
