namespace Quillfen.Game.Questselect;

/// <summary>A window in the tower's wall: lit or dark, empty or with an enemy behind it.</summary>
public sealed class TowerEnemyView : Component
{
    [Fill] public SceneObject Light { get; set; } = null!;
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public SceneObject Unknown { get; set; } = null!;

    public void Draw(QuestInfoEnemy? enemy, bool isLit)
    {
        Light.ActiveSelf = isLit;
        Unknown.ActiveSelf = enemy is not null && !isLit;
        Icon.Object.ActiveSelf = enemy is not null && isLit;
        if (enemy is not null && isLit)
        {
            ResourceLoader.AsyncSpriteLoad(Icon, enemy.ResourceName, this);
        }
    }
}
