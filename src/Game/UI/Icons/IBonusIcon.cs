using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.UI;

/// <summary>An icon that can show a quest bonus badge.</summary>
public interface IBonusIcon
{
    void DrawBonus(IReadOnlyList<QuestBonusBase> bonuses);
}
