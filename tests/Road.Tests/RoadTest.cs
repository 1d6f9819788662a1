/*
 * Gives a test a server process of its own and plays quests through the API connectors, with no
 * screen involved. The constructor starts the server and points the game at it, so requests can
 * follow at once. BeginAsNewPlayer loads the master data and signs a new player in; Play then
 * takes a quest from start to end and asks Finish for the result of each step.
 */
using Xunit;

namespace Quillfen.Tests;

/// <summary>The game with a server of its own, and without screens.</summary>
public abstract class RoadTest : GameTest
{
    protected const int FirstQuest = 101001, SecondQuest = 101002;

    private protected RoadTest()
    {
        // The database is named after the concrete test class, which keeps classes apart within a
        // data folder.
        Server = new ServerProcess(Path.Combine(Device.DataFolder, GetType().Name + ".db"));
        DomainInformationHolder.Configure(Server.Address, Server.Address + "/content");
    }

    private protected ServerProcess Server { get; }

    public override void Dispose()
    {
        Server.Dispose();
        base.Dispose();
    }

    /// <summary>What the title and the first start do, up to the home screen.</summary>
    protected void BeginAsNewPlayer()
    {
        // The master data comes first, then the registration, as the login needs a user to sign
        // in.
        Run(LoadMasterData);
        Run(() => UserAPIConnector.RegistUser(new UserProfile("ほのか", BodyType.HumanFemale, VoiceType.A, Gender.Female)));
        Assert.Equal(LoginResultStatus.Correct, Run(() => UserAPIConnector.LoginUser(checkNewData: false)));
        Assert.Equal("ほのか", UserProfile.Instance!.UserName);
    }

    internal static async Task Play(int questId)
    {
        await QuestAPIConnector.StartQuest(questId);
        // Starts as NextEvent so that the first step is always reported. Each report sets the
        // connector's next event, which the following pass finishes.
        var progress = QuestProgress.NextEvent;
        while (progress == QuestProgress.NextEvent)
        {
            progress = await QuestAPIConnector.ProgressEvent(questId, Finish(QuestAPIConnector.NextEvent!), forceLoad: false);
        }

        Assert.Equal(QuestProgress.Finished, progress);
        await QuestAPIConnector.EndQuest(questId);
    }

    /// <summary>What the event's scene would report: the first team offered, and a victory.</summary>
    protected internal static QuestEventResultBase? Finish(IQuestEvent step) => step switch
    {
        TeamEditQuestEvent choice => new TeamEditEventResult(choice.GetInitialTeam(), null),
        BattleQuestEvent battle => Win(battle),
        _ => null,
    };

    private static async Task LoadMasterData()
    {
        await StatusAPIConnector.SystemVersion();
        var files = (await MasterDataLoader.CheckUpdate()).ConvertDownloadFiles();
        // The catalog is updated only when each file has been saved, and the loading comes after
        // both.
        await Task.WhenAll(files.Select(file => file.DownloadAndSave()));
        MasterDataLoader.UpdateLocalCatalog();
        await MasterDataLoader.LoadAll();
        Assert.NotNull(QuestMaster.Find(FirstQuest));
    }

    private static BattleEventResult Win(BattleQuestEvent battle)
    {
        // Both sides must enter the battle with full health, which is checked before the victory
        // is made up.
        Assert.All(battle.Team!.Member.Concat(battle.Enemies!), hero => Assert.Equal(hero.HP, hero.NowHp));
        using var field = new Quillfen.Game.Battle.BattleDataHolder { BattleQuestEvent = battle };
        return new BattleEventResult(true, field);
    }
}
