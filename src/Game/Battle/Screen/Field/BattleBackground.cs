namespace Quillfen.Game.Battle;

/// <summary>The place of the battle.</summary>
public sealed class BattleBackground : Component, IBattleView
{
    /// <summary>The place itself and its wings.</summary>
    [Fill] public List<WorldImage> Pictures { get; set; } = null!;

    public Task Prepare(BattleDataHolder battle) =>
        Task.WhenAll(Pictures.Select(picture => UniUtility.SetFigure(picture, battle.BattleQuestEvent!.Background, this)));
}
