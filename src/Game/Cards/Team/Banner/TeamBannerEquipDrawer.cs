/*
 * Draws a hero's equipment slots as icons, each with a skill, a lock or a blank. Draw and
 * DrawSupportEquip differ only in how they judge a slot; both hand a drawing function to
 * DrawSlots, which fits the number of icons and runs the function for each visible one. A subclass
 * can change the slots through DrawIcon, which support heroes bypass.
 */
using static Quillfen.Game.TeamEdit.EquipSkillConditionChecker;

namespace Quillfen.Game.TeamEdit;

/// <summary>The equipment slots of a banner. Each draw sets all icons before it waits for pictures, so draws never mix.</summary>
public class TeamBannerEquipDrawer : Component
{
    /// <summary>
    /// Only grows: icons that a draw doesn't need are hidden and used again later.
    /// </summary>
    private readonly List<EquipIcon> _icons = [];

    [Fill] public SceneObject ContentArea { get; set; } = null!;
    [Fill] public Template EquipIcon { get; set; } = null!;

    public int MinEquipmentSlot { get; set; } = SlotCount;

    public Task Draw(UserHeroCard hero, IReadOnlyList<SkillMaster?>? skills) => hero is SupportHeroCard
        ? DrawSupportEquip(skills)
        : DrawSlots(skills, (index, icon) => DrawIcon(hero, skills, index, icon));

    /// <summary>The slots of another player's hero, which are never locked.</summary>
    public Task DrawSupportEquip(IReadOnlyList<SkillMaster?>? skills) =>
        DrawSlots(skills, (index, icon) => DrawSlot(
            SupportEquipSkillCondition(skills, index), skills?.ElementAtOrDefault(index), icon, canBeFilled: false));

    public void Clear() => ShowIcons(0);

    protected virtual Task DrawIcon(UserHeroCard hero, IReadOnlyList<SkillMaster?>? skills, int index, EquipIcon icon) =>
        DrawSlot(
            GetSlotCondition(hero, skills, index), skills?.ElementAtOrDefault(index), icon, canBeFilled: hero.Owner == CardOwnerType.User);

    protected static Task DrawSlot(EquipSkillCondition condition, SkillMaster? skill, EquipIcon icon, bool canBeFilled)
    {
        // A slot judged full but without a skill at its index falls through to the blank icon.
        if (condition == EquipSkillCondition.Full && skill is not null)
        {
            return icon.Draw(skill);
        }

        if (condition == EquipSkillCondition.Lock)
        {
            icon.DrawLock();
        }
        else
        {
            icon.DrawBlank(canBeFilled);
        }

        return Task.CompletedTask;
    }

    private Task DrawSlots(IReadOnlyList<SkillMaster?>? skills, Func<int, EquipIcon, Task> draw)
    {
        // With a minimum of 4, two skills give 4 slots and six give 6. Indexes past the end of the
        // list yield a null skill.
        var count = Math.Max(MinEquipmentSlot, skills?.Count ?? 0);
        ShowIcons(count);
        // WhenAll runs through the lazy query at once, so each icon's draw has begun before the
        // caller can wait.
        return Task.WhenAll(_icons.Take(count).Select((icon, index) => draw(index, icon)));
    }

    private void ShowIcons(int count)
    {
        while (_icons.Count < count)
        {
            _icons.Add(EquipIcon.Create<EquipIcon>(ContentArea));
        }

        foreach (var (index, icon) in _icons.Index())
        {
            icon.Object.ActiveSelf = index < count;
        }
    }
}
