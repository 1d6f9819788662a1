namespace Quillfen.Game.Character.Detail;

/// <summary>A sidekick's icon with its relation level to some hero, over the highest level that its rank allows.</summary>
public class SidekickLoveIndexIcon : Component
{
    [Fill] public SidekickIconObject IconObject { get; set; } = null!;
    [Fill] public SceneObject LoveindexValueObject { get; set; } = null!;
    [Fill] public Text LoveIndexValue { get; set; } = null!;

    public void Draw(UserSidekickCard sidekickCard, int value)
    {
        IconObject.CreateIcon(sidekickCard);
        LoveindexValueObject.ActiveSelf = true;
        LoveIndexValue.Value = $"{value}<color=#7E7E7E>/{SidekickCardExpMaster.RankMaxLv(sidekickCard)}</color>";
    }

    /// <summary>Shows the "remove" cell.</summary>
    public void DrawRemoval()
    {
        IconObject.CreateIcon(0);
        LoveindexValueObject.ActiveSelf = false;
    }

    public void DrawSimpleBonus() => IconObject.DrawSimpleBonus();

    public void HideBonus() => IconObject.HideBonus();

    public void SetIconLongTapEnable(bool enable) => IconObject.SetTapEnable(enable);
}
