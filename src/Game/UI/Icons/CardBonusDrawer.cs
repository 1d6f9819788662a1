/*
 * Switches a badge between a line of text and a plain mark. The bonus, percentage and additional
 * drop methods pass their text to Write, while DrawSimpleBonus needs none; both ways end in Show,
 * which turns one display on and the other off. The badge's own object is not touched here, so the
 * icon that holds it has to show or hide it.
 */
using System.Globalization;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.UI;

/// <summary>The badge on an icon that shows a quest, drop or skill bonus.</summary>
public class CardBonusDrawer : Component
{
    [Fill(Optional = true)] public Image? ItemIcon { get; set; }
    [Fill] public Text BonusText { get; set; } = null!;

    /// <summary>The badge for a bonus without a number.</summary>
    [Fill(Optional = true)] public SceneObject? SimpleBonus { get; set; }

    public virtual void DrawBonus(QuestBonusBase bonusBase, CardType type, int objectId)
    {
        Write(bonusBase.GetBonusText(type, objectId));
        if (ItemIcon == null)
        {
            return;
        }

        // Only a reward bonus names an object to look up; for other bonuses, or an id that is no
        // item, the picture is hidden.
        var item = bonusBase is QuestBonusRewardBase reward ? ItemMaster.Find(reward.ObjectId) : null;
        ItemIcon.Object.ActiveSelf = item != null;
        if (item != null)
        {
            ResourceLoader.AsyncSpriteLoad(ItemIcon, item.GetIconFilename(), this);
        }
    }

    /// <param name="bonus">In percent.</param>
    public void DrawBonus(int bonus) => Write(string.Create(CultureInfo.InvariantCulture, $"+{bonus}%"));

    public void DrawIsAddDrop() => Write(GameText.Get("ITEM_ADD_DROP_BONUS"));

    public void DrawSimpleBonus()
    {
        ItemIcon?.Object.ActiveSelf = false;
        Show(isSimple: true);
    }

    private void Write(string bonus)
    {
        BonusText.Value = bonus;
        Show(isSimple: false);
    }

    private void Show(bool isSimple)
    {
        BonusText.Object.ActiveSelf = !isSimple;
        SimpleBonus?.ActiveSelf = isSimple;
    }
}
