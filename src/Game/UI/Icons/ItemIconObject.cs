/*
 * Draws an item's picture, count, hero mark and bonus badge, and publishes a message when the icon
 * is tapped or held. CreateIcon or CreateIconAsync comes first, because they store the ItemId that
 * the count, the bonus search, the hint and the messages read later. The badge methods let
 * CardBonusDrawer write the content and switch its object on or off themselves.
 */
using System.Globalization;
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.UI;

public class ItemIconObject : IconObject, IBonusIcon, IValueIcon
{
    public const IconType Type = IconType.Item;
    public const CardType CardType = Data.CardType.Item;

    private readonly LatestLoad _characterLoad = new();

    /// <summary>The item drawn last; 0 for none.</summary>
    public int ItemId { get; set; }

    [Fill] public IconDrawer Drawer { get; set; } = null!;
    [Fill] public SceneObject ValueObject { get; set; } = null!;
    [Fill] public Text ValueText { get; set; } = null!;
    [Fill] public CardBonusDrawer CardBonusDrawer { get; set; } = null!;

    /// <summary>The hero whose battle model the item changes.</summary>
    [Fill(Optional = true)] public Image? CharacterIcon { get; set; }
    [Fill(Optional = true)] public SceneObject? CharacterIconArea { get; set; }
    [Fill] public Button Button { get; set; } = null!;

    public Reward? Reward { get; private set; }

    /// <summary>An item that is missing from master data leaves the icon empty.</summary>
    public override void CreateIcon(int id)
    {
        if (id == 0)
        {
            return;
        }

        // Set before DrawCharacterIcon, which compares the master's id with it once the hero
        // picture has loaded.
        ItemId = id;
        if (FindMaster(id) is not { } master)
        {
            return;
        }

        ResourceLoader.AsyncSpriteLoad(Drawer.IconImage, master.GetIconFilename(), this);
        DrawCharacterIcon(master);
    }

    /// <summary>
    /// Unlike CreateIcon, this leaves the hero mark alone; a caller that wants it awaits
    /// DrawCharacterIconAsync as well.
    /// </summary>
    public override async Task CreateIconAsync(int id)
    {
        if (id == 0)
        {
            return;
        }

        ItemId = id;
        if (FindMaster(id) is { } master)
        {
            await UniUtility.SetFigure(Drawer.IconImage, master.GetIconFilename(), this);
        }
    }

    public void DrawCharacterIcon(ItemMaster master) => DrawCharacterIconAsync(master).Forget();

    public async Task DrawCharacterIconAsync(ItemMaster master)
    {
        if (CharacterIconArea == null || CharacterIcon == null)
        {
            return;
        }

        // Begun before the early returns below, so that an item without a hero also outdates a
        // load still running for the previous entry, which would otherwise show the area again.
        var draw = _characterLoad.Begin();
        CharacterIconArea.ActiveSelf = false;
        if (master.Type.HasFlag(ItemType.NotDisplay))
        {
            return;
        }

        var stockId = master.GetBattleModelCustomItemEquipableHeroStock();
        if (stockId == 0)
        {
            return;
        }

        await UniUtility.SetFigure(CharacterIcon, CardMaster.GetIconFilename(stockId), this);
        // The id is compared too because CreateIconAsync changes ItemId without beginning a new
        // hero load, so the draw alone could still count as the latest.
        if (draw.IsLatest && master.ItemId == ItemId)
        {
            CharacterIconArea.ActiveSelf = true;
        }
    }

    /// <summary>Shows the count; hidden for battle model custom items.</summary>
    public void SetValue(int value)
    {
        // An item that is not found gives null, which differs from true, so its count is shown
        // like that of an ordinary item.
        var hasValue = ItemMaster.Find(ItemId)?.Type.HasFlag(ItemType.SpineCustomItem) != true;
        ValueObject.ActiveSelf = hasValue;
        if (hasValue)
        {
            ValueText.Value = string.Create(CultureInfo.InvariantCulture, $"×{value:N0}");
        }
    }

    public void SetReward(Reward reward) => Reward = reward;

    public virtual void DrawBonus(IReadOnlyList<QuestBonusBase> bonuses)
    {
        // The first matching reward bonus is used; further ones for the same item are not added
        // up. Without a match the whole badge is hidden, which clears it on a recycled icon.
        var bonus = ItemId == 0 ? null : bonuses.OfType<QuestBonusRewardBase>().FirstOrDefault(reward =>
            reward.ResourceObjectType == ResourceObjectType.Item && reward.ObjectId == ItemId);
        if (bonus != null)
        {
            CardBonusDrawer.DrawBonus(bonus, CardType, ItemId);
        }

        CardBonusDrawer.Object.ActiveSelf = bonus != null;
    }

    public void DrawIsAddDrop(Reward reward)
    {
        // A reward without an additional drop leaves the badge as it is, so a bonus drawn earlier
        // stays visible; HideBonus is the way to remove it.
        if (!reward.IsAddDrop)
        {
            return;
        }

        CardBonusDrawer.Object.ActiveSelf = true;
        CardBonusDrawer.DrawIsAddDrop();
    }

    /// <param name="totalBonus">In percent.</param>
    public void DrawBonus(int totalBonus)
    {
        CardBonusDrawer.DrawBonus(totalBonus);
        CardBonusDrawer.Object.ActiveSelf = true;
    }

    /// <summary>Shows the stored reward's bonus: its difference from 100%.</summary>
    public void DrawBonusByReward()
    {
        const float neutral = 100;
        // A stored bonus of 150 shows +50%, while 100.05 lies within 0.1 of neutral and draws
        // nothing. The cast below drops fractions, so 120.9 shows +20%.
        if (Reward == null || Math.Abs(Reward.Bonus - neutral) < 0.1f)
        {
            return;
        }

        DrawBonus((int)Reward.Bonus - (int)neutral);
    }

    public void HideBonus() => CardBonusDrawer.Object.ActiveSelf = false;

    protected override void OnStarted()
    {
        // These callbacks read ItemId when they run, so one subscription serves each item that a
        // recycled icon shows.
        Button.OnLongPress(() => Tell(longTap: false), () => Tell(longTap: true));
        ShowHintWhilePressed(Button, () => HintMessage.CreateHintMessage(HintType.Item, ItemId));
    }

    private void Tell(bool longTap) => Messenger.Publish(new IconSelectMessage(ItemId, Type, longTap));

    private ItemMaster? FindMaster(int id)
    {
        if (ItemMaster.Find(id) is { } master)
        {
            return master;
        }

        // Removes the former item's picture from a recycled icon before the missing id is
        // reported.
        Drawer.IconImage.Sprite = null;
        return MissingData.Report<ItemMaster>(id);
    }
}
