using Quillfen.Engine.Workshop;
using Quillfen.Game.Powerup;
using Xunit;

namespace Quillfen.Tests;

public sealed class SidekickRankTests : RankTest
{
    private const string Promotion = "/api/user/card/sidekick/promotion/item";
    private const string Own = "MainHeartArea", General = "GeneralHeartArea";

    private RankupSidekickCharacterPresenter Preview => Shown<RankupSidekickCharacterPresenter>();

    private RankUpSidekickConditionPresenter Hearts => Shown<RankUpSidekickConditionPresenter>();

    [Fact]
    public void BothKindsOfHeartsBuyTheRanksThatAreLeft()
    {
        Open("Add_Powerup", []);
        Press("SidekickRankupButton");
        Pick(2084);
        Add(Own, General, Own, General);
        Assert.Equal("なかよし上限:100", Preview.AfterRelationLimit.ShownText);
        Assert.False(Preview.SkillEnhance.IsActive);

        Press("OKButton");
        var expected = JObject.Parse("{ sidekickCardId: 2084, items: [{ itemId: 1208, value: 1 }, { itemId: 321, value: 1 }], increaseRank: 2 }");
        Assert.Equal(expected.ToString(), Assert.Single(Server.BodiesOf(Promotion)).ToString());
        Press("TapHint");
        Assert.Contains("100", Shown<RankUpSidekickStatusView>().Words.ShownText);
        Press("TapHint");

        Assert.Equal(("なかよし上限:100", 0), (Preview.BeforeRelationLimit.ShownText, Hearts.TotalReact.CurrentValue));
        Assert.False(Preview.ArrowImage.IsActive || Hearts.OKButton.Interactable);
    }

    [Fact]
    public void ARankThatChangesTheSkillShowsItBeforeAndAfter()
    {
        Open("RankUpSidekickWindow");
        int[] skills = [SidekickMaster.Find(2023)!.SkillIds![0], SidekickMaster.Find(2024)!.SkillIds![0]];
        Assert.False(Preview.DetailButton.Interactable);
        Add(General);
        Assert.True(Preview.SkillEnhance.IsActive);
        Press("DetailButton");
        Assert.Equal(skills, ShownSkills);
        Driver.Tap(Shown<RankupSidekickDetailWindow>().Object.Find<WindowDestroyButton>()!.Object);

        Press("OKButton");
        Assert.Equal([321], Assert.Single(Server.BodiesOf(Promotion))["items"]!.Select(item => (int)item["itemId"]!));
        Press("TapHint");
        Press("TapHint");
        Assert.Equal(skills, ShownSkills);
        Press("TapHint");
        Assert.Equal(("なかよし上限:80", "2"), (Preview.BeforeRelationLimit.ShownText, Hearts.GeneralHeartArea.HaveValue.ShownText));
    }

    [Fact]
    public void ARequestThatIsGivenUpKeepsTheCounters()
    {
        Open("RankUpSidekickWindow");
        Add(Own, Own);
        GiveUp(Promotion);
        Assert.Equal((2, true), (Hearts.TotalReact.CurrentValue, Hearts.OKButton.Interactable));
    }

    [Fact]
    public void ThePickerCoversThoseAtTheLastRankAndThoseWithoutHearts()
    {
        Start(changes: "{ items: { 321: null } }");
        Open("RankUpSidekickSelectWindow");

        // At the last rank; no heart; own hearts only; general hearts only.
        Assert.Equal([true, true, false, false], new[] { 2016, 2041, 2023, 2063 }.Select(id => IconOf(id).BlackOut!.IsActive));
    }

    private void Add(params string[] areas)
    {
        foreach (var area in areas)
        {
            Driver.TapAt(GameDriver.ScreenPoint(Driver.WaitFor("PlusButton", Driver.WaitFor(area))));
        }
    }
}
