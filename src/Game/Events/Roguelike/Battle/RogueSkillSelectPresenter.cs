using Quillfen.Game.Battle;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>Holds the chosen skill, reports the battle's end with it and returns to the map.</summary>
public sealed class RogueSkillSelectPresenter : Component
{
    private int _nodeId;

    [Fill] public Button EndButton { get; set; } = null!;
    [Fill] public RogueObserverSkillView RogueObserverSkillView { get; set; } = null!;
    [Fill] public RoguelikeSkillDetailButton RoguelikeSkillDetailButton { get; set; } = null!;
    [Fill] public RoguelikeSupportSkillIconView RoguelikeSupportSkillIconView { get; set; } = null!;

    /// <summary>0 while nothing is chosen.</summary>
    public int NowSelectId { get; private set; }

    public void Initialization(List<UnexploredSupportSkillMaster> skills, List<int> ownSkills, int nodeId)
    {
        _nodeId = nodeId;
        RogueObserverSkillView.DrawBanners(skills);
        RoguelikeSupportSkillIconView.Initialization(ownSkills, canTouch: false);
        RoguelikeSkillDetailButton.SetSkillIds(ownSkills);
        Select(0);
    }

    protected override void OnStarted()
    {
        Messenger.Receive<RogueSkillSelectMessage>().Where(IsOnOffer).Subscribe(message => Select(message.SkillId)).AddTo(this);
        EndButton.OnTap(this, EndBattle);
    }

    /// <summary>The banners in the list of owned skills send the same message. 0 takes the choice back.</summary>
    private bool IsOnOffer(RogueSkillSelectMessage message) =>
        message.SkillId == 0 || RogueObserverSkillView.SkillBannerPresenters.Exists(banner => banner.SkillId == message.SkillId);

    /// <summary>With nothing on offer the player goes on without a skill.</summary>
    private void Select(int skillId)
    {
        NowSelectId = skillId;
        RogueObserverSkillView.SetSelectingFrame(skillId);
        EndButton.Interactable = skillId != 0 || RogueObserverSkillView.SkillBannerPresenters.Count == 0;
    }

    private async Task EndBattle()
    {
        using var overlay = LoadingOverlay.Raise();
        await RoguelikeAPIConnector.EndBattleEvent(RoguelikeIds.Unexplored, _nodeId, NowSelectId).EndWith(this);
        RoguelikeBattleSaveData.Remove();
        RogueSceneEndModel.MoveToMap();
    }
}
