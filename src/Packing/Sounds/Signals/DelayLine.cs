namespace Quillfen.Packing.Sounds;

/// <summary>Gives back what was written a number of samples ago. Each sample is read first and then written.</summary>
internal sealed class DelayLine(int length)
{
    private readonly float[] _samples = new float[length];
    private int _at;

    public int Length => _samples.Length;

    public float Read() => _samples[_at];

    public void Write(float value)
    {
        _samples[_at] = value;
        _at = _at + 1 == _samples.Length ? 0 : _at + 1;
    }
}
