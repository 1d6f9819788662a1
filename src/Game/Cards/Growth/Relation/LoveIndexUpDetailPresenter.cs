namespace Quillfen.Game.Powerup;

/// <summary>Shows the planned equipment skill, and closes in a way that leaves the plan below as it is.</summary>
public sealed class LoveIndexUpDetailPresenter : Component
{
    [Fill] public SkillGainView SkillView { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    public void Initialization(int heroCardId, int sidekickCardId, int useItemValue)
    {
        var (hero, sidekick) = (OwnCards.Hero(heroCardId), OwnCards.Sidekick(sidekickCardId));
        var level = SidekickCardExpMaster.CalculateLevel(hero, sidekick, useItemValue).ReachLevel;
        SkillView.Draw(SkillGain.OfRelation(hero, sidekick, level)).Forget();
    }

    protected override void OnCreated() =>
        CloseButton.OnTap(this, () => WindowMessage.CreateLoveIndexDetailCloseMessage(SceneName).Publish());
}
