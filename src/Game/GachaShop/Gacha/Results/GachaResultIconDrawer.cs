/*
 * Fills one slot of the results, choosing the path by the type of the card. Heroes and sidekicks
 * load their icon first and then get the new mark or the sign of a duplicate, while an item shows
 * its count at once and has no such marks. The returned task ends when the pictures that were
 * asked for are in place, which lets the list wait for all its slots together.
 */
using System.Globalization;
using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Gacha;

/// <summary>One slot of the results: the icon, and over it the new mark or what a duplicate has become.</summary>
public sealed class GachaResultIconDrawer : Component
{
    [Fill] public AssetReference HeroIconObject { get; set; } = null!;
    [Fill] public AssetReference SidekickIconObject { get; set; } = null!;
    [Fill] public AssetReference ItemIconObject { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;
    [Fill] public SceneObject NewIcon { get; set; } = null!;
    [Fill] public Text ValueText { get; set; } = null!;
    [Fill] public IconDrawer DuplicateItemIcon { get; set; } = null!;
    [Fill] public IconDrawer PieceItemIcon { get; set; } = null!;
    [Fill] public Text PieceItemValue { get; set; } = null!;
    [Fill] public Text SealExpText { get; set; } = null!;

    /// <summary>A slot is drawn once; all of its marks are hidden until then.</summary>
    public Task DrawResultIcon(GachaResultEntity entity) => entity.Type switch
    {
        CardType.Hero => DrawHeroResult(entity),
        CardType.Sidekick => DrawSidekickResult(entity),
        CardType.Item => DrawItemResult(entity),
        _ => Task.CompletedTask,
    };

    private async Task DrawHeroResult(GachaResultEntity hero)
    {
        var icon = await CreateIcon<HeroIconObject>(HeroIconObject, hero.Id);
        icon.DrawRankDetail(CardMaster.Find(hero.Id)!);
        await DrawNewOrDuplicate(hero);
        // Two levels deep: the inner DuplicateEntity of what the duplicate hero became. It is
        // either seal experience, shown as text, or an item, shown with icon and count. If either
        // level is null, no case matches and these marks stay hidden.
        switch (hero.DuplicateEntity?.DuplicateEntity)
        {
            case { Type: CardType.SealExp } seal:
                Show(SealExpText, GameText.Get("UI_GACHA_SEAL_GAIN", seal.Value));
                break;
            case { Type: CardType.Item } item:
                Show(PieceItemValue, CountOf(item));
                await Show(PieceItemIcon, item);
                break;
        }
    }

    private async Task DrawSidekickResult(GachaResultEntity sidekick)
    {
        var icon = await CreateIcon<SidekickIconObject>(SidekickIconObject, sidekick.Id);
        icon.RankDetail.ActiveSelf = true;
        // The stars come from the master record, which must exist for the id, since a null here
        // would throw.
        icon.Stars.Count = SidekickMaster.Find(sidekick.Id)!.Rarity;
        await DrawNewOrDuplicate(sidekick);
    }

    private Task DrawItemResult(GachaResultEntity item)
    {
        Show(ValueText, CountOf(item));
        return CreateIcon<ItemIconObject>(ItemIconObject, item.Id);
    }

    private async Task<T> CreateIcon<T>(AssetReference template, int id)
        where T : IconObject
    {
        // The template has to be loaded before an icon can be made from it, so callers can set
        // rank or stars only after awaiting this method.
        var icon = (await ResourceLoader.Load<Template>(template, this)).Create<T>(IconArea);
        icon.CreateIcon(id);
        return icon;
    }

    private Task DrawNewOrDuplicate(GachaResultEntity card)
    {
        // The two marks are decided separately: a duplicate without a DuplicateEntity shows
        // neither.
        NewIcon.ActiveSelf = !card.IsDuplicate;
        return card.DuplicateEntity is { } piece ? Show(DuplicateItemIcon, piece) : Task.CompletedTask;
    }

    private static Task Show(IconDrawer icon, GachaResultEntity entity)
    {
        // Without an address the icon is hidden and nothing is loaded. A count drawn beside it is
        // not affected.
        icon.Object.ActiveSelf = entity.IconAddress.Length > 0;
        return icon.Object.ActiveSelf ? icon.DrawIcon(entity.IconAddress) : Task.CompletedTask;
    }

    private static void Show(Text text, string value) => (text.Value, text.Object.ActiveSelf) = (value, true);

    /// <summary>
    /// A value of 1200 gives ×1,200, whatever the language of the device.
    /// </summary>
    private static string CountOf(GachaResultEntity item) => string.Create(CultureInfo.InvariantCulture, $"×{item.Value:N0}");
}
