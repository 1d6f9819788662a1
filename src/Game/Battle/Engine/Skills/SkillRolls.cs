namespace Quillfen.Game.Battle;

/// <summary>
/// The success rolls of one use of a skill, whatever other skills answer it meanwhile. Its effects of one probability
/// group share a roll at each receiver.
/// </summary>
public sealed class SkillRolls
{
    private readonly Dictionary<(int BattleId, int ProbGroupId), int> _rolls = [];

    public int Get(BattleCharacterData receiver, int probGroupId)
    {
        var key = (receiver.BattleId, probGroupId);
        if (!_rolls.TryGetValue(key, out var roll))
        {
            _rolls[key] = roll = BattleChance.Range(0, BattleChance.PercentRolls);
        }

        return roll;
    }
}
