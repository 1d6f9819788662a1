/*
 * Opens the character detail window during a running battle and checks what it tells of an enemy,
 * a wounded hero, a hero with a buff and a hero who waits. A test starts a battle, brings a
 * character into the state that it needs and calls OpenDetail, which plays on to the next input
 * before it asks for the window. After that the test reads through Window, which is looked up anew
 * at each use and so follows whichever window is on top.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character.Detail;
using Xunit;

namespace Quillfen.Tests;

public sealed class BattleDetailTests : BattleScreenTest
{
    private const int Quest = 101006;

    private SceneObject Window => Stage.WindowsOf(BattleScene).Top!;

    [Fact]
    public void AnEnemyOpensOnItsSkillsAndHidesItsValues()
    {
        StartBattle(Quest);
        OpenDetail(Battle.EnemyList[0]);
        Assert.False(Driver.Sees("ValuesTab") || Driver.Sees("ParameterView") || Driver.Sees("HeroTypeView"));
        Assert.True(Driver.Sees(Battle.EnemyList[0].Skill.HeroSkills[0].SkillName, Window));

        Tap("EquipmentTab");
        Assert.Equal(3, Window.FindAll<DetailEquipSlot>().Count);
        Tap("StatusTab");
        Assert.True(Driver.Sees("EmptyMessage", Window));
        Driver.Tap("BackButton", Window);
        Driver.WaitUntil(() => !Driver.Sees("SkillsTab"), "the window to close");
    }

    [Fact]
    public void AWoundedHeroShowsItsDamagedFigureAndItsLostHp()
    {
        StartBattle(Quest);
        PlayUntilInput();
        var hero = Battle.TeamList[0];
        // A third of the maximum is low enough for both the lowered colour and the damaged figure.
        // It is set before the window opens, so the window has to draw it from the start.
        hero.Data.HpReact.Value = hero.Data.MaxHp / 3;
        OpenDetail(hero);

        var values = Window.Find<HeroDetailParameterView>()!;
        Assert.Equal(($"{hero.Data.NowHp:N0}", Theme.Current.Color("value.down")), (values.HP.ShownText, values.HP.Color));
        Assert.EndsWith("_skin1", Window.Find<CharacterDicingImage>()!.Pattern);
        Tap("SkillsTab");
        // Three blocks come before the sidekick's, so its first skill stands at index 3.
        Assert.Equal(hero.Skill.SidekickSkills[0].SkillName, Window.FindAll<SkillBlockView>()[3].SkillName!.ShownText);
    }

    [Fact]
    public void StatusesAreListedInTheColourOfTheirType()
    {
        StartBattle(104005, auto: true);
        // At least two turns must be left, because OpenDetail plays on to the next input and a
        // buff in its last turn could run out before the window is open.
        static bool IsLastingBuff(SkillEffectBase status) =>
            status.GetStatusType() == StatusType.Buff && !status.GetPersistence() && status.NowTurnValue >= 2;
        PlayUntil(() => Battle.TeamList.Any(member => member.Data.NowOwnEffectReact.Any(IsLastingBuff)), "a buff");
        var hero = Battle.TeamList.First(member => member.Data.NowOwnEffectReact.Any(IsLastingBuff));
        var buff = hero.Data.NowOwnEffectReact.First(IsLastingBuff);
        // Auto mode has carried the battle to the buff. It is switched off so that the battle
        // stops for input, which OpenDetail waits for.
        BattleMode.Instance.SetAutoMode(false);
        OpenDetail(hero);
        Tap("StatusTab");

        var bars = Window.FindAll<DetailStatusBar>();
        // The hero may carry statuses that have no icon, and these get no bar either, so the count
        // goes through the same filter.
        Assert.Equal(hero.Data.NowOwnEffectReact.Count(StatusIcon.IsShown), bars.Count);
        Assert.Equal([Theme.Current.Color("value.buff")], bars.First(bar => bar.SkillName.Value == buff.GetStatusName()).NameFrame.Colors!);
    }

    [Fact]
    public void AStateThatThePlayerHasChosenIsExplainedToo()
    {
        StartBattle(Quest);
        PlayUntilInput();
        var hero = Battle.TeamList[0];
        // The wait skill is carried out on the hero itself and leaves a status of type None, which
        // is neither a buff nor a debuff and must still be explained.
        new SystemSkillInvoker(BattleCharacterSkill.CreateWaitSkill(hero).SkillId, [hero]).ExecSkill();
        Battle.Settle();
        OpenDetail(hero);
        Tap("StatusTab");

        var waiting = hero.Data.NowOwnEffectReact.First(StatusIcon.IsShown);
        Assert.Equal((StatusType.None, true), (waiting.GetStatusType(), Driver.Sees(waiting.GetStatusDescription(), Window)));
    }

    private void OpenDetail(BattleCharacter character)
    {
        PlayUntilInput();
        WindowMessage.CreateHeroBattleDetailWindow(BattleScene, character).PublishWithOverlay();
        // The tab can exist before it can be touched, so the wait is for a reachable one; a tap
        // sent earlier could miss it.
        Driver.WaitUntil(() => Driver.Find("SkillsTab") is { } tab && Driver.CanReach(tab), "the detail window");
        Driver.Seconds(0.5);
    }
}
