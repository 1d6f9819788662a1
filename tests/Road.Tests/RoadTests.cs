using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The game and its server together, from a new device to the end of a quest.</summary>
public sealed class RoadTests : GameTest
{
    private const int FirstQuest = 101001, SecondQuest = 101002;

    private readonly ServerProcess _server = new(Path.Combine(Device.DataFolder, "server.db"));

    public RoadTests() => DomainInformationHolder.Configure(_server.Address, _server.Address + "/content");

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void ANewPlayerChangesTheTeamAndPlaysTwoQuests()
    {
        Run(LoadMasterData);
        Assert.True(Run(() => UserAPIConnector.RegistUser(new UserProfile("ほのか", BodyType.HumanFemale, VoiceType.A, Gender.Female))));
        Assert.Equal(LoginResultStatus.Correct, Run(() => UserAPIConnector.LoginUser(checkNewData: false)));
        Assert.Equal("ほのか", UserProfile.Instance!.UserName);

        var team = UserTeam.GetActiveTeam();
        var (first, second) = (team.GetTeamHero()[0].CardId, team.GetTeamHero()[1].CardId);
        team.SwapPosition(1, 2);
        RunUntil(() => UserTeam.Find(1)!.GetTeamHero()[0].CardId == second && !ReferenceEquals(team, UserTeam.Find(1)));

        Run(() => Play(FirstQuest));
        Run(() => Play(SecondQuest));

        Assert.Equal(UserQuestLog.ClearStatus.Cleared, UserQuestLog.GetClearStatus(SecondQuest));
        Assert.True(UserHeroCard.Find(first)!.TotalExp > 0);
        Assert.True(UserProfile.Instance!.UserTotalExp > 0);
        Assert.Equal(0, Run(QuestAPIConnector.ResumeQuest));
    }

    /// <summary>As the title does it: versions, catalog, files, tables.</summary>
    private static async Task LoadMasterData()
    {
        Assert.True(await StatusAPIConnector.SystemVersion());
        var files = (await MasterDataLoader.CheckUpdate()).ConvertDownloadFiles();
        await Task.WhenAll(files.Select(file => file.DownloadAndSave()));
        MasterDataLoader.UpdateLocalCatalog();
        await MasterDataLoader.LoadAll();
        Assert.NotNull(QuestMaster.Find(FirstQuest));
    }

    private static async Task Play(int questId)
    {
        Assert.True(await QuestAPIConnector.StartQuest(questId));
        var progress = QuestProgress.NextEvent;
        while (progress == QuestProgress.NextEvent)
        {
            progress = await QuestAPIConnector.ProgressEvent(questId, Finish(QuestAPIConnector.NextEvent!), forceLoad: false);
        }

        Assert.Equal(QuestProgress.Finished, progress);
        Assert.True(await QuestAPIConnector.EndQuest(questId));
    }

    private static QuestEventResultBase? Finish(IQuestEvent step) => step switch
    {
        TeamEditQuestEvent choice => new TeamEditEventResult(choice.GetInitialTeam(), null),
        BattleQuestEvent battle => Win(battle),
        _ => null,
    };

    private static BattleEventResult Win(BattleQuestEvent battle)
    {
        Assert.All(battle.Team!.Member.Concat(battle.Enemies!), hero => Assert.Equal(hero.HP, hero.NowHp));
        using var field = new BattleDataHolder { BattleQuestEvent = battle };
        return new BattleEventResult(true, field);
    }
}
