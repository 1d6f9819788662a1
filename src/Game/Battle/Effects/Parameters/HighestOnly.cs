namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Among a combatant's statuses of one class, only the strongest counts.</summary>
internal static class HighestOnly
{
    /// <summary>Whether the status beats the others with the same status id whose triggers hold.</summary>
    /// <param name="isBig">Whether the largest value is the strongest one.</param>
    public static bool IsCounted<T>(T status, Func<T, float> getValue, bool isBig = true) where T : SkillEffectBase =>
        IsCounted(status, getValue, isBig, static (status, other) =>
            other.StatusId == status.StatusId && other.CheckTrigger());

    /// <summary>Whether the status beats all its rivals. On a tie the oldest wins.</summary>
    public static bool IsCounted<T>(T status, Func<T, float> getValue, bool isBig, Func<T, T, bool> isRival)
        where T : SkillEffectBase
    {
        var value = getValue(status);
        var isOlder = true;
        foreach (var effect in status.ReceiverData!.NowOwnEffectReact.Snapshot)
        {
            if (effect == status)
            {
                isOlder = false;
            }
            else if (effect is T other && isRival(status, other) && IsStronger(getValue(other)))
            {
                return false;
            }
        }

        return true;

        bool IsStronger(float other) => (isBig ? other > value : other < value) || (isOlder && other == value);
    }
}
