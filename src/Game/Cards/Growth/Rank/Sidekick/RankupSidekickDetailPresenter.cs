namespace Quillfen.Game.Powerup;

/// <summary>Compares a sidekick's skill with the one it has some ranks higher.</summary>
public sealed class RankupSidekickDetailPresenter : Component
{
    [Fill] public SkillGainView SkillView { get; set; } = null!;
    [Fill] public SceneObject NoChange { get; set; } = null!;

    public void Initialization(int cardId, int rankUpNum)
    {
        var gain = SkillGain.OfRankUp(SidekickMaster.Find(cardId), SidekickMaster.Find(cardId + rankUpNum));
        (SkillView.Object.ActiveSelf, NoChange.ActiveSelf) = (gain is not null, gain is null);
        SkillView.Draw(gain).Forget();
    }
}
