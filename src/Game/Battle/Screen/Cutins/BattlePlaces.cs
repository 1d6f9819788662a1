namespace Quillfen.Game.Battle;

public static class BattlePlaces
{
    /// <summary>Where the combatant stands in the world while it is not running.</summary>
    public static Vector2 GetBattlePlace(this BattleCharacter character) =>
        BattlePositionConstants.Instance.GetTransform(character.PositionId, character.IsEnemy);
}
