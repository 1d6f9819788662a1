namespace Quillfen.Packing.Sounds;

/// <summary>How much of a sound goes into each channel. Pan runs from -1 (left) to 1 (right).</summary>
internal readonly record struct StereoGain(float Left, float Right)
{
    public static readonly StereoGain Unity = new(1, 1);

    public static StereoGain Linear(float pan, float gain = 1) => new(gain * (1 - pan), gain * (1 + pan));

    /// <summary>Equally loud wherever it stands.</summary>
    public static StereoGain ConstantPower(float pan, float gain) => new(gain * MathF.Sqrt(1 - pan), gain * MathF.Sqrt(1 + pan));

    public static StereoGain operator *(StereoGain gain, float factor) => new(gain.Left * factor, gain.Right * factor);
}
