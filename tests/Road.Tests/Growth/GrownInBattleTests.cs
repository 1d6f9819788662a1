/*
 * Follows a hero's growth from the preparation screen into a fight. OpenGrowth enters a growth
 * window from the team, LeaveGrowth returns, OpenDetails reads the hero's card, and
 * LeaveDetailsAndFight starts the battle whose data is then checked. The steps have to run in this
 * order, as each expects the window that the one before leaves open.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Powerup.SkillUpgrade;
using Xunit;

namespace Quillfen.Tests.Growth;

/// <summary>What Honori gains while a quest is being prepared shows in her details and goes into that very battle.</summary>
public sealed class GrownInBattleTests : PreparationTest
{
    private const int HonorisSolo = 801101, Right = 101905, Cheaper = 101906;

    /// <summary>
    /// Relies on a team of one; Single would throw with more fighters or before the battle has its
    /// team.
    /// </summary>
    private static BattleCharacter Fighter => BattleDataHolder.Instance.TeamList.Single();

    [Fact]
    public void LitEntriesChangeTheSkill()
    {
        OpenGrowth("SkillTreeButton");
        var tree = Shown<SkillUpgradeSkillTreePresenter>();
        foreach (var entry in new[] { Right, Cheaper })
        {
            TapAndSettle(tree.NodeDrawer.TreeNodeViews.Single(view => view.Node.GetNodeId() == entry).Object);
            TapAndSettle("OKButton");
        }

        LeaveGrowth();
        var details = OpenDetails();
        Assert.Contains("自分の攻撃力を10%アップ", details.Find<DetailSkillView>(includeHidden: true)!.SkillBlockViews[1].Description!.Value);

        LeaveDetailsAndFight();
        var skill = Fighter.Skill.HeroSkills[1];
        // The same skill built without any lit entries serves as the measure, so the test shows
        // the difference that the two entries make in cost and effects.
        var unlit = new BattleSkill(skill.Master, Fighter, 1, []);
        Assert.Equal((65, 56), (unlit.NeedView, skill.NeedView)); // 70 and 60, less her seal's share.
        Assert.Equal(unlit.Effects.Count + 4, skill.Effects.Count);
    }

    [Fact]
    public void AWeaponActsAtItsNewLevelInItsNewForm()
    {
        OpenGrowth("ParallelWeaponButton");
        TapAndSettle("PlusSliderButton");
        TapAndSettle("PowerUpButton");
        // The two hints are tapped away first, then the form is changed and confirmed.
        foreach (var button in new[] { "TapHint", "TapHint", "ChangeButton", "DefForm", "ChangeButton", "OKButton" })
        {
            TapAndSettle(button);
        }

        LeaveGrowth();
        var weapon = OpenDetails().Find<DetailParallelWeapon>(includeHidden: true)!;
        Assert.Equal(("33/50", "守りの形"), (weapon.ParallelWeaponLevel.Value, weapon.Form.Value));

        LeaveDetailsAndFight();
        var added = Fighter.BattleHero.ParallelWeaponData;
        Assert.Equal((528, 16, 33), (added.HpUp, added.AttackUp, Fighter.Data.DecreaseDamage));
    }

    private void OpenGrowth(string button)
    {
        Prepare(HonorisSolo);
        TapAndSettle("PowerUpModeButton");
        TapOn(1, "PowerUpButton");
        TapAndSettle(button);
    }

    /// <summary>
    /// Also switches the power-up mode off again, so that the banner answers as usual.
    /// </summary>
    private void LeaveGrowth()
    {
        CloseTopWindow();
        TapAndSettle("CloseButton");
        TapAndSettle("PowerUpModeButton");
    }

    private SceneObject OpenDetails()
    {
        // A long press on the banner opens the details, which are then the top window.
        Driver.LongPress(Banner(1).HeroButton.Object);
        Driver.Settle();
        return Stage.WindowsOf(TeamScene).Top!;
    }

    private void LeaveDetailsAndFight()
    {
        CloseTopWindow();
        StartBattle();
        // The fighters are read by the tests right after this, so the battle data must be
        // complete.
        Driver.WaitUntil(() => BattleDataHolder.Instance.IsPrepared, "the fighters");
    }

    private void CloseTopWindow()
    {
        WindowMessage.CreateDestroyWindowMessage(TeamScene, 1).Publish();
        Driver.Settle();
    }
}
