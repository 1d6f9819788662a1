using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Character.Detail;

/// <summary>A hero's equipment slots. Only lent heroes and enemies have the fourth.</summary>
public sealed class DetailSkillEquip : Component
{
    private const int UserCardEquipCount = EquipSkillConditionChecker.SlotCount;

    private static readonly string[] ConditionWindows =
    [
        WindowAddressConstant.EquipSlot1ConditionWindow,
        WindowAddressConstant.EquipSlot2ConditionWindow,
        WindowAddressConstant.EquipSlot3ConditionWindow,
    ];

    [Fill] public List<DetailEquipSlot> Slots { get; set; } = [];

    /// <param name="equipmentSkillIds">Null for the skills that the hero carries in the team.</param>
    public Task Draw(int teamId, UserHeroCard hero, List<int>? equipmentSkillIds)
    {
        var skills = UserTeam.GetEquipmentSkills(teamId, hero, equipmentSkillIds) ?? [];
        var usable = EquipSkillConditionChecker.HasSecondSlot(hero) ? skills : [.. skills.Take(1)];
        return DrawSkill(usable, index => !EquipSkillConditionChecker.IsOpen(hero, index));
    }

    public Task Draw(SupportHeroCard hero)
    {
        var skills = hero.EquipmentSkills;
        return DrawSkill(skills, index => index >= UserCardEquipCount && index >= skills.Count);
    }

    /// <summary>Nothing is locked in battle, and the fourth slot shows only when an enemy has filled it.</summary>
    public Task Draw(UserBattleHero hero, bool isEnemy)
    {
        var skills = hero.EquipmentSkills ?? [];
        Slots[UserCardEquipCount].Object.ActiveSelf = isEnemy && skills.Count > UserCardEquipCount;
        return DrawSkill(skills, _ => false);
    }

    /// <param name="slotId">Counted from 1. Nothing opens the fourth slot, so it has no window.</param>
    public void OpenConditionWindow(int slotId)
    {
        if (ConditionWindows.ElementAtOrDefault(slotId - 1) is { } address)
        {
            WindowMessage.CreateOpenFrontWindow(SceneName, address).Publish();
        }
    }

    protected override void OnStarted()
    {
        foreach (var (index, slot) in Slots.Index())
        {
            slot.LockButton.OnTap(this, () => OpenConditionWindow(index + 1));
        }
    }

    private Task DrawSkill(IReadOnlyList<SkillMaster?> skills, Func<int, bool> isLocked) =>
        Task.WhenAll(Slots.Select((slot, index) => slot.Draw(skills.ElementAtOrDefault(index), isLocked(index))));
}
