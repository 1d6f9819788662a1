/*
 * Plays one expedition from the map to its final result by taps alone. Each round fights at a node
 * and takes a skill, which leads back to the map for the next round; the last fight ends in the
 * story and the total score instead.
 */
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class WholeRunTests : MapTest
{
    /// <summary>The opponents are weakened: the way is under test, not the balance.</summary>
    [Fact]
    public void ARunIsPlayedByTapsToTheBossAndItsResult()
    {
        OpenMap();
        var won = new List<int>();
        // Stops one short of LastGen, since the last fight offers no skill and is played
        // separately below.
        for (var gen = 1; gen < RogueSaveData.LastGen; gen++)
        {
            FightAtNextNode();
            won.Add(TakeFirstSkill());
            Assert.Equal(won, SaveData.ObserverSkillIds);
        }

        FightAtNextNode();
        Assert.Equal("roguelike_end", SkipStory());
        Assert.Equal("2300", PlayTo<RoguelikeResultWindow>().RogueResultPresenter.TotalScoreView.Score.Value);
        Tap("OKButton");
        WaitForQuestEnd();
        var history = Run(() => RoguelikeAPIConnector.GetPlayHistory(1))!;
        Assert.Equal((false, 2300, true), (history.IsPlaying, history.TotalScore, history.HighScoreIsMax));
    }

    /// <summary>
    /// Returns once the battle is decided, before any result window is reached; the caller plays on
    /// to the one it expects.
    /// </summary>
    private void FightAtNextNode()
    {
        TapNode(Nodes(NodeStatus.CanAchieve)[^1]);
        Tap("OKButton");
        TapForNextBattle("BattleButton");
        Decide(isWin: true);
    }

    private int TakeFirstSkill()
    {
        // The id is read while the result window is open, because the selection that follows is
        // tapped by the skill's name.
        var skillId = PlayTo<RoguelikeBattleResultWindow>().RogueSkillIconObjects[0].SkillId;
        Tap("HomeButton");
        PlayTo<RogueSkillSelectWindow>();
        Tap(SkillMaster.Find(skillId)!.Name);
        Tap("EndButton");
        WaitForMap();
        return skillId;
    }
}
