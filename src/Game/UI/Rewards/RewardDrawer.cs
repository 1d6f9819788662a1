/*
 * Keeps one item, one hero and one sidekick icon and reuses them for whatever reward is drawn.
 * SetInstance must have finished before a reward with an icon is drawn. DrawIcon hides the icons,
 * sets the sign and then picks a method by reward type, which makes its icon visible and fills it.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.UI;

/// <summary>A slot for a reward of any type: shows the icon for that type and hides the others.</summary>
public sealed class RewardDrawer : Component
{
    /// <summary>
    /// Holds the creation task from the first SetInstance call, so that callers arriving during or
    /// after the load await the same one and no second set of icons is made.
    /// </summary>
    private Task? _making;

    [Fill] public AssetReference ItemIconObject { get; set; } = null!;
    [Fill] public AssetReference HeroIconObject { get; set; } = null!;
    [Fill] public AssetReference SidekickIconObject { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;

    /// <summary>Lies below the icons, for rewards that have none.</summary>
    [Fill(Optional = true)] public Sign? Sign { get; set; }

    public ItemIconObject? ItemIconInstance { get; private set; }

    public HeroIconObject? HeroIconInstance { get; private set; }

    public SidekickIconObject? SidekickIconInstance { get; private set; }

    /// <summary>Instantiates the three icons, once.</summary>
    public Task SetInstance() => _making ??= MakeIcons();

    /// <summary>A reward without an icon of its own shows a sign, and an unknown one nothing.</summary>
    public void DrawIcon(IReward? reward, bool isDrawValue)
    {
        // Hides whatever the previous reward showed, since reward types without an icon reach none
        // of the branches below.
        ShowOnly(null);
        if (reward is null || !RewardObjects.IsKnown(reward))
        {
            Sign?.Name = ""; // It may be left from the reward before.
            return;
        }

        // Set for rewards with an icon too: an item gets "grow", but its icon lies above the sign.
        Sign?.Name = RewardObjects.GetSign(reward);
        var id = reward.GetObjectId();
        // Seal experience refers to a hero card by its object id, so it shares the hero icon.
        if (reward.GetRewardType() is ResourceObjectType.HeroCard or ResourceObjectType.SealExp)
        {
            DrawHeroIcon(id);
        }
        else if (reward.GetRewardType() == ResourceObjectType.SidekickCard)
        {
            DrawSidekickIcon(id);
        }
        else if (reward.GetRewardType() == ResourceObjectType.Item)
        {
            DrawItemIcon(id, reward.GetRewardValue(), isDrawValue);
        }
    }

    /// <summary>
    /// Can be called directly for a hero card, without a reward; the sign is then left as it was.
    /// </summary>
    public void DrawHeroIcon(int objectId)
    {
        ShowOnly(HeroIconInstance);
        HeroIconInstance!.CreateIcon(objectId);
        // The rank needs the card's master data; for an id that is not found, the icon is drawn
        // without this step.
        if (CardMaster.Find(objectId) is { } card)
        {
            HeroIconInstance.DrawRankDetail(card);
        }
    }

    public void DrawSidekickIcon(int objectId)
    {
        ShowOnly(SidekickIconInstance);
        SidekickIconInstance!.CreateIcon(objectId);
    }

    /// <summary>
    /// With drawValue false the count is not touched, so a reused icon keeps whatever count it had.
    /// </summary>
    public void DrawItemIcon(int objectId, int value, bool drawValue)
    {
        ShowOnly(ItemIconInstance);
        ItemIconInstance!.CreateIcon(objectId);
        if (drawValue)
        {
            ItemIconInstance.SetValue(value);
        }
    }

    private async Task MakeIcons()
    {
        ItemIconInstance = await Create<ItemIconObject>(ItemIconObject);
        HeroIconInstance = await Create<HeroIconObject>(HeroIconObject);
        SidekickIconInstance = await Create<SidekickIconObject>(SidekickIconObject);
    }

    private async Task<T> Create<T>(AssetReference reference) where T : IconObject
    {
        var icon = (await ResourceLoader.Load<Template>(reference, this)).Create<T>(IconArea);
        // New icons start hidden, so nothing shows in the area between loading and the first draw.
        icon.Object.ActiveSelf = false;
        return icon;
    }

    private void ShowOnly(IconObject? shown)
    {
        foreach (var icon in new IconObject?[] { ItemIconInstance, HeroIconInstance, SidekickIconInstance })
        {
            if (icon != null)
            {
                // Passing null hides all the icons. Those not created yet are skipped, so this
                // also works before SetInstance.
                icon.Object.ActiveSelf = icon == shown;
            }
        }
    }
}
