using Quillfen.Game.Character;

namespace Quillfen.Game.TeamEdit;

/// <summary>Hands the equipment skills back to a support slot.</summary>
public sealed class SupportEquipSkillSlotPresenter : SkillSlotPresenter
{
    public Element SupportElement { get; set; }

    protected override WindowMessage CreateResult(List<int> skillIds) =>
        WindowMessage.CreateSupportCharacterEquipSetMessage(SceneName, skillIds, SupportElement);
}
