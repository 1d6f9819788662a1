using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Powerup.SkillUpgrade;
using Quillfen.Game.Questselect;
using Xunit;

namespace Quillfen.Tests.Growth;

/// <summary>From the growth menu to an open tree: limit break first, then the hero's own quest.</summary>
public sealed class TreeUnlockTests : BattleEndTest
{
    private const int Senko = 1026, Solo = 801102;

    [Fact]
    public void BeforeTheLimitBreakTheQuestCanOnlyBeLookedAt()
    {
        Open("Add_Powerup", []);
        Assert.False(Driver.Sees("UnlockNotice"));
        ChooseSenko();
        Tap("OKButton");
        Driver.WaitFor(QuestMaster.Find(Solo)!.Name);
        Driver.Settle();
        Assert.Empty(Driver.FindAll<SkillUpgradeConfirmBloomingWindow>());
        Assert.False(Driver.Sees("OKButton"));
        Assert.False(QuestMaster.Find(Solo)!.CheckPlayable());
    }

    [Fact]
    public void WithoutStaminaNothingStarts()
    {
        Start(changes: """{ "stamina": 9, "heroes": { "102": { "limitBreaks": 1 } } }""");
        Open("Add_Powerup", []);
        ChooseSenko();
        Tap("OKButton");
        Driver.Settle();
        Assert.Single(Driver.FindAll<StaminaWindow>());
        Assert.NotEqual(Solo, Preferences.GetInt(QuestStartModel.BeforeQuestId));
    }

    [Fact]
    public void AfterTheQuestTheTreeOpensByItself()
    {
        Start(changes: """{ "heroes": { "102": { "limitBreaks": 1 } }, "teams": { "1": [{ "hero": 102, "sidekick": 203 }] } }""");
        BattleMode.Instance.SetAutoMode(true);
        StartHome();
        Tap("育成");
        Driver.WaitFor("UnlockNotice");
        ChooseSenko();
        Tap("OKButton");
        Tap("BattleButton");
        Driver.WaitUntil(() => Host.Scenes.Find(BattleScene) is not null && Battle.IsPrepared, "the battle");
        WinAtAnyPrice();
        Tap("HomeButton");
        Tap("GoToSkillTreeButton");
        WaitForQuestEnd();
        Driver.Settle();

        var tree = Assert.Single(Driver.FindAll<SkillUpgradeSkillTreePresenter>());
        Assert.Equal(Senko, tree.CardId);
        Assert.Contains(tree.NodeDrawer.TreeNodeViews, view => view.IsTreeNode);
        Assert.False(SkillUpgradeChecker.ExistUpgradeChecker());
    }

    private void ChooseSenko()
    {
        Tap("SkillUpgradeButton");
        Driver.Settle();
        Driver.Tap(Driver.FindAll<HeroIconObject>().Single(icon => icon.CardId == Senko).Object);
        Driver.Settle();
    }
}
