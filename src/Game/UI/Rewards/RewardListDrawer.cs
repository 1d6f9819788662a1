/*
 * Turns a list of rewards into a row of icons, created from templates under one area. Draw first
 * calls InitObject, which loads templates not loaded yet and destroys the icons of the last draw,
 * and then creates an icon for each known reward according to its type. The public Create… methods
 * use those templates, so InitObject must have finished before they are called directly.
 */
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Data;

/// <summary>An icon for each reward of a list.</summary>
public class RewardListDrawer : Component
{
    [Fill] public SceneObject IconArea { get; set; } = null!;
    [Fill] public AssetReference ItemIconObject { get; set; } = null!;
    [Fill] public AssetReference HeroIconObject { get; set; } = null!;
    [Fill] public AssetReference SidekickIconObject { get; set; } = null!;

    /// <summary>Needed only on screens that can show roguelike rewards.</summary>
    [Fill(Optional = true)] public AssetReference? SupportSkillIconObject { get; set; }
    [Fill(Optional = true)] public AssetReference? RogueCurrencyIconObject { get; set; }

    protected Template ItemInstance { get; private set; } = null!;

    protected Template HeroInstance { get; private set; } = null!;

    protected Template SidekickInstance { get; private set; } = null!;

    /// <summary>
    /// Stays null when the screen sets no valid reference; rewards of that type then get no icon.
    /// </summary>
    protected Template? SupportSkillInstance { get; private set; }

    protected Template? RogueCurrencyInstance { get; private set; }

    /// <summary>The icons of the last draw.</summary>
    public List<IconObject> Icons { get; private set; } = [];

    public virtual async Task Draw(List<Reward> rewards)
    {
        await InitObject();
        // Unknown rewards are dropped before creation, and types without an icon yield null, which
        // OfType removes. Icons can therefore be shorter than the rewards, and an index in one
        // need not match the other. The list is built at once, so each icon is created a single
        // time.
        Icons = [.. rewards.Where(RewardObjects.IsKnown).Select(CreateIcon).OfType<IconObject>()];
    }

    /// <summary>Loads the icon templates once and clears the list.</summary>
    public async Task InitObject()
    {
        // Templates are kept between draws; only the first call has to wait for them.
        ItemInstance ??= await Load(ItemIconObject);
        HeroInstance ??= await Load(HeroIconObject);
        SidekickInstance ??= await Load(SidekickIconObject);
        if (SupportSkillIconObject is { IsValid: true })
        {
            SupportSkillInstance ??= await Load(SupportSkillIconObject);
        }

        if (RogueCurrencyIconObject is { IsValid: true })
        {
            RogueCurrencyInstance ??= await Load(RogueCurrencyIconObject);
        }

        // This comes after the loads, so the old icons stay visible until the templates are ready.
        // The objects must be destroyed before the list is replaced, because the list is what
        // refers to them here.
        Icons.ForEach(icon => icon.Object.Destroy());
        Icons = [];
    }

    /// <summary>
    /// The caller owns the returned icon: it is not added to Icons, so InitObject destroys it only
    /// if the caller puts it there, as Draw does.
    /// </summary>
    public IconObject CreateHeroIcon(Reward reward)
    {
        var icon = HeroInstance.Create<HeroIconObject>(IconArea);
        icon.CreateIcon(reward.ObjectId);
        icon.HideBonus();
        return icon;
    }

    public IconObject CreateSidekickIcon(Reward reward)
    {
        var icon = SidekickInstance.Create<SidekickIconObject>(IconArea);
        icon.CreateIcon(reward.ObjectId);
        icon.HideBonus();
        return icon;
    }

    public IconObject CreateItemIcon(Reward reward)
    {
        var icon = ItemInstance.Create<ItemIconObject>(IconArea);
        icon.SetReward(reward);
        icon.CreateIcon(reward.ObjectId);
        // The count shown already includes the bonus.
        icon.SetValue(reward.GetBonusIncludeValue());
        icon.HideBonus();
        icon.DrawIsAddDrop(reward);
        return icon;
    }

    /// <summary>Null when the screen has no icon template for roguelike currency.</summary>
    public IconObject? CreateRogueCurrency(Reward reward)
    {
        // The template is created as a plain IconObject, so the count is set only if the icon also
        // implements IValueIcon. A missing template gives null, and the cast and the call are then
        // skipped.
        var icon = RogueCurrencyInstance?.Create<IconObject>(IconArea);
        (icon as IValueIcon)?.SetValue(reward.GetBonusIncludeValue());
        return icon;
    }

    /// <summary>
    /// Null when the screen has no template for support skills; the icon carries no count.
    /// </summary>
    public IconObject? CreateRogueSkillIcon(Reward reward)
    {
        var icon = SupportSkillInstance?.Create<IconObject>(IconArea);
        icon?.CreateIcon(reward.ObjectId);
        return icon;
    }

    /// <summary>
    /// The type alone decides: seal experience gets a hero icon, while stamina or player
    /// experience, for example, falls to the last case and gets none.
    /// </summary>
    private IconObject? CreateIcon(Reward reward) => reward.Type switch
    {
        ResourceObjectType.HeroCard or ResourceObjectType.SealExp => CreateHeroIcon(reward),
        ResourceObjectType.SidekickCard => CreateSidekickIcon(reward),
        ResourceObjectType.Item => CreateItemIcon(reward),
        ResourceObjectType.RoguelikeSkill => CreateRogueSkillIcon(reward),
        ResourceObjectType.RoguelikeCurrency => CreateRogueCurrency(reward),
        _ => null,
    };

    private Task<Template> Load(AssetReference reference) => ResourceLoader.Load<Template>(reference, this);
}
