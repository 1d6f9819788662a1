using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.UI;

/// <summary>An icon that can show that a quest's bonuses concern it.</summary>
public interface IBonusIcon
{
    void DrawBonus(IReadOnlyList<QuestBonusBase> bonuses);
}
