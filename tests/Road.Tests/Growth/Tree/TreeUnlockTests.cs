/*
 * Follows one hero from the growth menu to an open skill tree, with the hero's own quest in
 * between. The tests differ in what is seeded: no limit break, too little stamina, or all that the
 * quest needs. ChooseSenko takes the shared way from the menu to the hero, and the last test then
 * plays the battle through to the tree.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Data.Playable.Condition;
using Quillfen.Game.Powerup.SkillUpgrade;
using Quillfen.Game.Questselect;
using Xunit;

namespace Quillfen.Tests.Growth;

/// <summary>From the growth menu to an open tree: limit break first, then the hero's own quest.</summary>
public sealed class TreeUnlockTests : BattleEndTest
{
    private const int Senko = 1026, Solo = 801102, Coin = 20;

    [Fact]
    public void BeforeTheLimitBreakTheQuestCanOnlyBeLookedAt()
    {
        Open("Add_Powerup", []);
        Assert.False(Driver.Sees("UnlockNotice"));
        ChooseSenko();
        Tap("OKButton");
        // The quest's name on screen shows that its window opened, so the missing OK button below
        // is not just a window still on its way.
        Driver.WaitFor(QuestMaster.Find(Solo)!.Name);
        Driver.Settle();
        Assert.Empty(Driver.FindAll<SkillUpgradeConfirmBloomingWindow>());
        Assert.False(Driver.Sees("OKButton"));
        Assert.False(QuestMaster.Find(Solo)!.CheckPlayable());
    }

    [Fact]
    public void WithoutStaminaNothingStartsUntilItIsRecovered()
    {
        Start(changes: """{ "stamina": 9, "heroes": { "102": { "limitBreaks": 1 } } }""");
        Open("Add_Powerup", []);
        // The added condition asks for 10 stamina and the player has 9, one short.
        QuestMaster.Find(Solo)!.Conditions.Conditions.Add(new Stamina { NeedStamina = 10 });
        ChooseSenko();
        TapAndSettle("OKButton");
        Assert.Single(Driver.FindAll<StaminaWindow>());
        // The start of a quest is noted in the preferences, so a different id there shows that
        // nothing began.
        Assert.NotEqual(Solo, Preferences.GetInt(QuestStartModel.BeforeQuestId));

        Driver.Tap(Driver.FindAll<HealStaminaBanner>().First(row => row.Button.Interactable).Button.Object);
        Driver.WaitFor("BattleButton");
    }

    /// <summary>Senko is not in the active team.</summary>
    [Fact]
    public void AfterTheQuestTheTreeOpensByItself()
    {
        Start(changes: """{ "heroes": { "102": { "limitBreaks": 1 } } }""");
        // Auto mode lets the battle play without input.
        BattleMode.Instance.SetAutoMode(true);
        StartHome();
        var earned = (UserProfile.Instance!.UserTotalExp, UserItem.Find(Coin).Value);
        Tap("育成");
        Driver.WaitFor("UnlockNotice");
        ChooseSenko();
        Tap("OKButton");
        Tap("BattleButton");
        Driver.WaitUntil(() => Host.Scenes.Find(BattleScene) is not null && Battle.IsPrepared, "the battle");
        PlayTo<BattleResultWindow>();
        Tap("HomeButton");
        Tap("GoToSkillTreeButton");
        WaitForQuestEnd();
        Driver.Settle();

        var tree = Assert.Single(Driver.FindAll<SkillUpgradeSkillTreePresenter>());
        Assert.Equal(Senko, tree.CardId);
        Assert.Contains(tree.NodeDrawer.TreeNodeViews, view => view.IsTreeNode);
        Assert.False(SkillUpgradeChecker.ExistUpgradeChecker());
        // Experience and coins were noted before the quest, which must give neither.
        Assert.Equal(earned, (UserProfile.Instance!.UserTotalExp, UserItem.Find(Coin).Value));
    }

    private void ChooseSenko()
    {
        TapAndSettle("SkillUpgradeButton");
        TapAndSettle(Driver.FindAll<HeroIconObject>().Single(icon => icon.CardId == Senko).Object);
    }
}
