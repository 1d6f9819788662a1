namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Of several statuses of one class on a combatant, the strongest alone counts.</summary>
internal static class HighestOnly
{
    /// <summary>Whether the status outdoes those with the same status id whose conditions hold.</summary>
    /// <param name="isBig">Whether the largest value is the strongest one.</param>
    public static bool IsCounted<T>(T status, Func<T, float> getValue, bool isBig = true) where T : SkillEffectBase =>
        IsCounted(status, getValue, isBig, static (status, other) =>
            other.StatusId == status.StatusId && other.CheckTrigger());

    /// <summary>Whether the status outdoes all its rivals. Of equal ones the oldest does.</summary>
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
