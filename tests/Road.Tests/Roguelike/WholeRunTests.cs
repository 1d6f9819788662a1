/*
 * Plays the roguelike mode through its screens, from the portal over map, battle and choice of
 * skills to the score and back. SetOut leads to the map, FightAtNextNode enters and decides one
 * battle, and TakeFirstSkill goes from the won battle back to the map. They must alternate in that
 * order, since each begins on the screen where the one before ended. After the last battle there
 * is no skill to take.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Questselect;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class WholeRunTests : PortalTest
{
    /// <summary>The opponents are weakened: the way is under test, not the balance.</summary>
    [Fact]
    public void ARunIsPlayedFromTheHomeToTheBossAndBackToThePortal()
    {
        SetOut();
        var won = new List<int>();
        for (var gen = 1; gen < RogueSaveData.LastGen; gen++)
        {
            FightAtNextNode(isWin: true);
            won.Add(TakeFirstSkill());
            // The saved skills must match in order too, not only in number.
            Assert.Equal(won, SaveData.ObserverSkillIds);
        }

        FightAtNextNode(isWin: true);
        Assert.Equal("roguelike_end", SkipStory());
        Assert.Equal("2,300", PlayTo<RoguelikeResultWindow>().RogueResultPresenter.TotalScoreView.Score.Value);
        Tap("OKButton");
        var portal = WaitForScreen<RoguePortalPresenter>();
        Assert.Equal(("2,300<size=26>/2,300</size>", true), (portal.HighScoreText.Value, portal.Crown.IsActive));
    }

    [Fact]
    public void ALostRunIsScoredAndTheNextBeginsAnew()
    {
        StartWithRun(wins: 5);
        SetOut();
        // Entering a battle's preparation and stepping back must not use up the node or bind the
        // player to it.
        TapNode(Nodes(NodeStatus.CanAchieve)[0]);
        TapAndSettle("OKButton");
        TapAndSettle("BackButton");

        FightAtNextNode(isWin: false);
        PlayTo<RogueBattleLoseWindow>();
        Tap("HomeButton");
        PlayTo<RoguelikeResultWindow>();
        Tap("OKButton");
        var portal = WaitForScreen<RoguePortalPresenter>();
        // Five wins and the middle boss: 500 + 500 = 1,000 of the 2,300 that can be reached, so no
        // crown.
        Assert.Equal(("1,000<size=26>/2,300</size>", false), (portal.HighScoreText.Value, portal.Crown.IsActive));

        Tap("StartButton");
        WaitForMap();
        Assert.Equal((1, 0), (SaveData.NowGen, SaveData.ObserverSkillIds.Count));
    }

    private void SetOut()
    {
        Visit(Expedition);
        Tap("StartButton");
        WaitForMap();
    }

    private void FightAtNextNode(bool isWin)
    {
        TapNode(Nodes(NodeStatus.CanAchieve)[^1]);
        Tap("OKButton");
        var won = SaveData.ObserverSkillIds;
        TapForNextBattle("BattleButton");
        // Nothing may remain of the won skills once a hero's own are taken away, so each hero
        // carries all of them. Before the first win this holds trivially.
        Assert.All(Battle.TeamList, hero => Assert.Empty(won.Except(hero.BattleHero.PassiveSkillIds!)));
        Decide(isWin);
    }

    private int TakeFirstSkill()
    {
        // The id is read while the result is still open, as the next window is operated by the
        // skill's name.
        var skillId = PlayTo<RoguelikeBattleResultWindow>().RogueSkillIconObjects[0].SkillId;
        Tap("HomeButton");
        PlayTo<RogueSkillSelectWindow>();
        Tap(SkillMaster.Find(skillId)!.Name);
        Tap("EndButton");
        WaitForMap();
        return skillId;
    }
}
