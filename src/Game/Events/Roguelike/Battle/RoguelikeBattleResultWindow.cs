/*
 * Shows a won battle's result and decides by the rewards how the run goes on. With rewards, the
 * skills among them are drawn and handed to the button presenter, which opens the choice; the
 * battle is reported there. Without rewards, EndRun reports the battle itself and asks for the
 * run's result. If that report is given up, a button appears that calls EndRun again.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>
/// A won battle of a run, with the support skills on offer. The last battle has no rewards and leads straight to the run's
/// result.
/// </summary>
public sealed class RoguelikeBattleResultWindow : BattleResultWindowBase
{
    private RogueBattleEntity _entity = null!;

    [Fill] public AssetReference Timeline { get; set; } = null!;
    [Fill] public RoguelikeBattleResultButtonPresenter ButtonPresenter { get; set; } = null!;
    [Fill] public BattleResultExpPresenter ExpPresenter { get; set; } = null!;
    [Fill] public List<RogueSkillIconObject> RogueSkillIconObjects { get; set; } = [];
    [Fill] public SceneObject Overflow { get; set; } = null!;
    [Fill] public Text OverflowText { get; set; } = null!;
    [Fill] public SceneObject Offer { get; set; } = null!;

    /// <summary>Stands in place of the offer when the last battle's report was given up.</summary>
    [Fill] public SceneObject Unreported { get; set; } = null!;
    [Fill] public Button ReportButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        _entity = ((RogueBattleResultWindowMessage)message).BattleEntity;
        // DrawTitle reads the entity, so it has to be set before the base class starts its work.
        base.Initialization(message);
        ReportButton.OnTap(this, EndRun);
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        var rewards = message.Read<List<Reward>>("rewards", []);
        Offer.ActiveSelf = rewards.Count > 0;
        if (rewards.Count > 0)
        {
            await DrawRewards(rewards);
        }
        else if (await EndRun().WasGivenUp().EndWith(this))
        {
            Unreported.ActiveSelf = true;
            await SetDicingImage();
        }
    }

    /// <summary>The run's result closes again when it cannot be loaded. Reporting once more is harmless, and opens it anew.</summary>
    public override void OnEnableAction(WindowMessage message) => Unreported.ActiveSelf = !Offer.ActiveSelf;

    protected override void DrawTitle(WindowMessage message) =>
        (Title.Value, QuestSubName.Value) = (_entity.QuestName, _entity.QuestSubName);

    private async Task DrawRewards(List<Reward> rewards)
    {
        // Rewards of other types are left out here; they still reach the experience and overflow
        // displays.
        var skills = UnexploredSupportSkillMaster.FindAll(
            rewards.Where(reward => reward.Type == ResourceObjectType.RoguelikeSkill).Select(reward => reward.ObjectId));
        // Zip stops at the shorter list: with three icons and two skills the third icon is not
        // touched, and a skill beyond the last icon is not drawn, though it is still offered.
        foreach (var (icon, skill) in RogueSkillIconObjects.Zip(skills))
        {
            icon.CreateIcon(skill.BaseSkillId);
        }

        ButtonPresenter.SetInfo(_entity, skills);
        DrawOverflow(ListOverflow(rewards));
        PlayWinVoice();
        // The three loads run side by side, and the experience animation waits for all of them. A
        // missing timeline does not hold up the result.
        await Task.WhenAll(SetDicingImage(), ExpPresenter.Initialization(Heroes, rewards), PlayTimeline().IgnoreMissing());
        ExpPresenter.StartAnimation();
    }

    private void DrawOverflow(List<Reward> items)
    {
        Overflow.ActiveSelf = items.Count > 0;
        OverflowText.Value = GameText.Get("UI_ROGUE_OVERFLOW", string.Join('、', items.Select(RewardObjects.GetTitleAndCount)));
    }

    private async Task PlayTimeline()
    {
        var director = Object.Add<TimelinePlayer>();
        director.Timeline = await ResourceLoader.Load<Timeline>(Timeline, this);
        (await new PlayableProcessor().Process(director)).Play();
    }

    private async Task EndRun()
    {
        using var overlay = LoadingOverlay.Raise();
        // Skill 0 reports the battle without a choice, as there is nothing on offer.
        await RoguelikeAPIConnector.EndBattleEvent(RoguelikeIds.Unexplored, _entity.NowNodeId, selectSkillId: 0).EndWith(this);
        // The saved battle is removed only after the report went through. When the report is given
        // up, this line is not reached and the save remains.
        RoguelikeBattleSaveData.Remove();
        RogueSceneEndModel.SendRogueResult(SceneName, _entity.RogueSaveData, isRetire: false);
    }
}
