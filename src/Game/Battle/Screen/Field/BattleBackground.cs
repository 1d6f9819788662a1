namespace Quillfen.Game.Battle;

/// <summary>The place of the battle.</summary>
public sealed class BattleBackground : Component, IBattleView
{
    [Fill] public WorldImage BackGround { get; set; } = null!;

    public Task Prepare(BattleDataHolder battle) => UniUtility.SetFigure(BackGround, battle.BattleQuestEvent!.Background, this);
}
