namespace Quillfen.Packing.Sounds;

/// <summary>Follows a value, at one speed while it rises and at another while it falls, both from <see cref="Units.Smoothing"/>.</summary>
internal struct EnvelopeFollower(double attack, double release)
{
    public double Value { get; private set; }

    public double Follow(double input) => Value += (input - Value) * (input > Value ? attack : release);
}
