namespace Quillfen.Engine;

/// <summary>Easing curves.</summary>
public enum Ease { OutQuad, Linear, InQuad, InOutQuad, OutCubic, OutBack }

public static class Easing
{
    /// <summary>Maps elapsed time to eased progress, both from 0 to 1.</summary>
    public static float At(this Ease ease, float time) => ease switch
    {
        Ease.Linear => time,
        Ease.InQuad => time * time,
        Ease.InOutQuad => time < 0.5f ? 2 * time * time : 1 - (2 * (1 - time) * (1 - time)),
        Ease.OutCubic => 1 - ((1 - time) * (1 - time) * (1 - time)),
        Ease.OutBack => OutBack(time - 1),
        _ => time * (2 - time),
    };

    /// <summary>Overshoots by a tenth and comes back.</summary>
    private static float OutBack(float time) => 1 + (2.70158f * time * time * time) + (1.70158f * time * time);
}
