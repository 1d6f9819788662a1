/*
 * Lets the player choose one equipment skill: Initialization opens the grid with the hero's
 * equipable skills and draws what the slot holds now, each tap runs through Choose, and the OK
 * button publishes the choice with its slot number. Until then the choice lives only in this
 * presenter. SkillSlotPresenter.Resume later writes it into the list being edited.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Character.Detail;

/// <summary>Shows the slot's skill above the one tapped last. Confirming without a tapped skill empties the slot.</summary>
public sealed class EquipSkillSelectPresenter : Component
{
    /// <summary>
    /// Stays 0 until a tap finds a skill, and 0 is how the id lists write an empty slot.
    /// </summary>
    private int _chosenSkillId;
    private int _slotId;

    [Fill] public EquipSkillSelector Selector { get; set; } = null!;
    [Fill] public EquipSkillDetailView BeforeView { get; set; } = null!;
    [Fill] public EquipSkillDetailView AfterView { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    /// <param name="slotId">Counted from 1.</param>
    public void Initialization(UserHeroCard? hero, int slotId, List<int> nowEquipSkillIds)
    {
        _slotId = slotId;
        Selector.OpenSkillSelector(new EquipSkillFilter(nowEquipSkillIds), hero, nowEquipSkillIds);
        // Slot 1 reads index 0. A list that ends before the slot yields 0, just like an empty
        // slot.
        if (SkillMaster.Find(nowEquipSkillIds.ElementAtOrDefault(slotId - 1)) is { } equipped)
        {
            BeforeView.Draw(equipped);
        }
    }

    public void CloseWindow(int skillId, int slotId) =>
        WindowMessage.CreateTeamCharacterEquipSelectMessage(SceneName, slotId, skillId).Publish();

    protected override void OnStarted()
    {
        Selector.OnCard(Choose, Choose);
        OKButton.OnTap(this, () => CloseWindow(_chosenSkillId, _slotId));
    }

    private void Choose(int skillId)
    {
        // An id without a skill leaves the earlier choice, its view and its mark untouched.
        if (SkillMaster.Find(skillId) is { } skill)
        {
            _chosenSkillId = skillId;
            AfterView.Draw(skill);
            Selector.Mark(skillId);
        }
    }

    /// <summary>Hides what any slot holds, so that no skill is equipped twice.</summary>
    private sealed class EquipSkillFilter(List<int> equippedIds) : SelectorFilter(FilterKind.DefaultSalesHeroFilter)
    {
        protected override bool Hides(int id) => equippedIds.Contains(id);
    }
}
