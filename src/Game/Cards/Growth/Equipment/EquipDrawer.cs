/*
 * Shows one icon for each item it is given and highlights the chosen one. DrawIcons replaces the
 * whole set, and Mark then works on the icons of the latest drawing.
 */
namespace Quillfen.Game.Powerup.EquipGet;

/// <summary>The player's items that teach a skill.</summary>
public sealed class EquipDrawer : Component
{
    [Fill] public SceneObject ContentArea { get; set; } = null!;
    [Fill] public Template ItemIcon { get; set; } = null!;
    [Fill] public SceneObject NotOwnText { get; set; } = null!;

    public List<EquipIcon> Items { get; } = [];

    public void DrawIcons(List<UserItem> items, UserHeroCard hero)
    {
        // Old icons go first, so a redraw after learning doesn't add a second set below them.
        Items.DestroyAndClear();
        NotOwnText.ActiveSelf = items.Count == 0;
        foreach (var item in items)
        {
            var icon = ItemIcon.Create<EquipIcon>(ContentArea);
            icon.Draw(item, hero.IsLearnedSkill(item.Master!.GetLearnEquipId()));
            Items.Add(icon);
        }
    }

    /// <summary>Marks the item that would be spent; 0 marks none.</summary>
    public void Mark(int itemId) => Items.ForEach(icon => icon.NowSelecting.ActiveSelf = icon.ItemId == itemId);
}
