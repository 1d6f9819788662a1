/*
 * One call to DrawIcon fills the whole icon from the quest's data; the enemy's element supplies
 * both the frame behind the picture and the separate mark, so the two agree.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>An enemy that awaits in a quest, with its element and speed.</summary>
public sealed class EnemyDetailIcon : Component
{
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Image IconBackground { get; set; } = null!;
    [Fill] public Image ElementImage { get; set; } = null!;
    [Fill] public Text Spd { get; set; } = null!;

    public void DrawIcon(QuestInfoEnemy enemy)
    {
        IconBackground.Picture = enemy.GetElement().GetFrameAddress();
        Icon.Picture = enemy.GetIconFilename();
        ElementImage.Picture = enemy.GetElement().GetIconAddress();
        Spd.SetNumber(enemy.GetSpd(), "D");
    }
}
