namespace Quillfen.Game.TeamEdit;

/// <summary>Hands the equipment skills back to a position of the team.</summary>
public sealed class HeroEquipSkillSlotPresenter : SkillSlotPresenter
{
    public int PositionId { get; set; }

    protected override WindowMessage CreateResult(List<int> skillIds) =>
        WindowMessage.CreateTeamCharacterEquipSetMessage(SceneName, PositionId, skillIds);
}
