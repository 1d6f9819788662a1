namespace Quillfen.Game.Battle;

/// <summary>A part of the battle's scene that has to get ready. The stage finds every one, hidden or not.</summary>
public interface IBattleView
{
    /// <summary>Awaited when the combatants stand on the field, before the directions and the start skills.</summary>
    Task Prepare(BattleDataHolder battle);

    /// <summary>Awaited when a reserve has been placed, before it makes its entrance.</summary>
    Task PrepareEntry(BattleCharacter reserve) => Task.CompletedTask;
}
