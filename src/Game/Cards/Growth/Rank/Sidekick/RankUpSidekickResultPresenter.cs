using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup;

/// <summary>Plays a sidekick's rank up, then shows its new relation cap and, if it has changed, its skill.</summary>
public sealed class RankUpSidekickResultPresenter : GrowthResultPresenter
{
    private UserSidekickCard _sidekick = null!;

    [Fill] public RankUpSidekickStatusView StatusView { get; set; } = null!;
    [Fill] public SkillGainView SkillView { get; set; } = null!;

    /// <summary>For the player's own character. The usual one enlarges small sidekicks, and would cut off a person's head.</summary>
    [Fill] public AssetReference PlayerTimeline { get; set; } = null!;

    public async Task Initialization(int beforeCardId, int afterCardId)
    {
        _sidekick = OwnCards.Sidekick(afterCardId);
        var before = SidekickMaster.Find(beforeCardId)!;
        var gain = SkillGain.OfRankUp(before, _sidekick.Master);
        StatusView.Draw(_sidekick);
        if (gain is not null)
        {
            Pages.Add(ResultState.DisplaySkill, SkillView.Object);
            await SkillView.Draw(gain);
        }

        if (_sidekick.CharacterId == PlayerCharacter.CharacterId)
        {
            Timeline = PlayerTimeline;
        }

        await PlayTimeline(_sidekick.GetFigureFilename(), before.LevelZone, _sidekick.LevelZone);
    }

    protected override void Leave() => WindowMessage.CreateRankUpDestroyWindow(SceneName, _sidekick.CardId, 1).Publish();
}
