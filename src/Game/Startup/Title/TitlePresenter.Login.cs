/*
 * Takes the player from the title to a game scene: version check, downloads, data loading, login,
 * then a quest or the home screen. StartLogin runs this chain inside RunExclusively, which admits
 * one flow at a time and repeats it while the player chooses to retry. Login passes the server's
 * answer to GoOn. When terms or a missing or deleted account need a decision, a window is
 * published and the flow ends. A LoginStartMessage later runs Login again without the version
 * check.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest;

namespace Quillfen.Game.Startup;

// The login flow, from the tap to the first game scene. Windows that interrupt it resume it through a message.
public sealed partial class TitlePresenter
{
    private const string Menu = "Main_Menu";
    private const string Home = nameof(SceneCategory.Add_Home);

    [Fill] public MasterDataDownloadPresenter DownloadPresenter { get; set; } = null!;

    /// <summary>True while the login flow runs; further taps are ignored.</summary>
    public bool IsStartLogin { get; private set; }

    /// <summary>Runs the whole login flow, starting with the check for updates.</summary>
    public Task StartLogin() => RunExclusively(async () =>
    {
        UserAPIConnector.ResetUserKey();
        Audio.PlaySE(SEAddressConstant.SystemSEType.Click);
        // Null ends the flow, whereas an empty list means that there is nothing to download and
        // goes straight to Login.
        if (await FindDownloads() is not { } files)
        {
            return;
        }

        // The presenter receives Login as a delegate and calls it only after a completed download.
        await (files.Count > 0 ? DownloadPresenter.Initialization(files, Login) : Login());
    });

    /// <summary>Runs the login flow from the data loading step onwards.</summary>
    public async Task Login()
    {
        ConnectingWindowMessage.SetActive(true);
        try
        {
            // Started without an await so that the login request can run alongside; both paths
            // below wait for it before they go on.
            var loads = Task.WhenAll(
                TextBundle.Initialize(loadFromBuildIn: false), MasterDataLoader.LoadAll(), ResourceLoader.MountBundles());
            if (!UserAPIConnector.CheckUserRegisted() || VersionHolder.IsReleasedNewestTerm())
            {
                await loads;
                // The flag is true for a player without an account, whom acceptance leads to
                // player creation. It is false for changed terms, after which acceptance publishes
                // a LoginStartMessage.
                WindowMessage.CreateTermWindow(SceneName, !UserAPIConnector.CheckUserRegisted()).Publish();
                return;
            }

            var login = UserAPIConnector.LoginUser(checkNewData: true).EndWith(this);
            // WhenAll waits for both tasks even if one fails, so a retry does not overlap with the
            // rest of this attempt.
            await Task.WhenAll(loads, login);
            await GoOn(await login);
        }
        finally
        {
            ConnectingWindowMessage.SetActive(false);
        }
    }

    /// <summary>Goes to the home screen and discards any interrupted battle.</summary>
    public static void OpenHomeWindow()
    {
        SuspendFile.Battle.Remove();
        Messenger.Publish(SceneMessage.CreateSceneRequest(new Dictionary<string, (SceneOperation, JObject?)>
        {
            [Menu] = (SceneOperation.Move, null),
            [Home] = (SceneOperation.Add, null),
        })!);
    }

    private async Task RunExclusively(Func<Task> flow)
    {
        if (IsStartLogin)
        {
            return;
        }

        // No await separates the check from this assignment, so a second tap on the same thread
        // cannot start another flow.
        IsStartLogin = true;
        try
        {
            // Each retry runs the given flow from its beginning: StartLogin repeats the version
            // check, while a flow begun by a LoginStartMessage repeats only Login.
            while (!await TryRun(flow)) { }
        }
        finally
        {
            IsStartLogin = false;
        }
    }

    /// <summary>False when the flow has failed and the player wants to retry.</summary>
    private static async Task<bool> TryRun(Func<Task> flow)
    {
        try
        {
            // A cancellation is not caught below: it ends the flow without asking the player, and
            // RunExclusively still clears IsStartLogin.
            await flow();
            return true;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error(failure, "The login flow has failed");
            var answer = failure is FileWriteException
                ? await WebErrorMessage.AskAfterFailedWrite()
                : await WebErrorMessage.Ask(WebErrorMessage.PROCESS_FAILED, "", WebOperation.Cancel);
            return answer.Operation != WebOperation.Retry;
        }
    }

    /// <summary>The files to download; null when the login flow stops here.</summary>
    private async Task<List<DownloadFile>?> FindDownloads()
    {
        ConnectingWindowMessage.SetActive(true);
        try
        {
            await StatusAPIConnector.SystemVersion().EndWith(this);
            if (!VersionHolder.IsReleasedNewestClient())
            {
                return await FileDownloader.GetDownloadList();
            }

            Messenger.Publish(new OpenNewestClientReleaseWindow());
            return null;
        }
        finally
        {
            ConnectingWindowMessage.SetActive(false);
        }
    }

    private async Task GoOn(LoginResultStatus status)
    {
        switch (status)
        {
            case LoginResultStatus.NotFound:
                WindowMessage.CreateAccountRecreateWindow(SceneName).Publish();
                break;
            case LoginResultStatus.PreDeleted:
                WindowMessage.CreateAccountRestoreConfirmWindow(SceneName).Publish();
                break;
            case LoginResultStatus.Correct:
                await EnterGame();
                break;
        }
    }

    private async Task EnterGame()
    {
        PushNotificationManager.Instance.RestoreSalesNotifications();
        var questId = await QuestAPIConnector.ResumeQuest().EndWith(this);
        // Zero means that there is no quest to resume.
        if (questId == 0)
        {
            LoadingOverlay.RaiseForScene();
            OpenHomeWindow();
        }
        else if (CanBeLeft(questId))
        {
            WindowMessage.CreateQuestReturnConfirmWindow(SceneName, questId).Publish();
        }
        else
        {
            QuestManager.Instance.ResumeQuest(questId, SceneName);
        }
    }

    /// <summary>
    /// A quest that the master data does not know can be left. One with CanNotRetire set can be
    /// left only if it was cleared before; otherwise EnterGame resumes it without asking.
    /// </summary>
    private static bool CanBeLeft(int questId) =>
        QuestMaster.Find(questId) is not { CanNotRetire: true } || UserQuestLog.IsClearedQuest(questId);
}
