namespace Quillfen.Packing.Sounds;

/// <summary>
/// The way from the throat to the lips: a row of formants, one about every 1,000 Hz, of which the tongue moves the first three.
/// </summary>
internal sealed class VocalTract(double scale, double breath)
{
    private const int HighestHertz = 17000;
    private readonly Formant[] _formants = new Formant[14];

    /// <summary>Nasality runs from 0 to 1; a nose makes the formants wide and weak.</summary>
    public void Shape(double f1, double f2, double f3, double nasality, double voiceHertz)
    {
        // The first formant never falls below the voice itself: for high notes the mouth opens.
        Set(0, Math.Max(f1 * scale, voiceHertz * 1.02), 60 + voiceHertz * .22 + 90 * nasality + 60 * breath);
        Set(1, f2 * scale, 80 + voiceHertz * .12 + 150 * nasality);
        Set(2, f3 * scale, 150);
        for (int i = 3; i < _formants.Length; i++)
        {
            Set(i, (500 + 1000 * i) * scale, 30.0 + 60 * i);
        }
    }

    public double Process(double x)
    {
        for (int i = 0; i < _formants.Length; i++)
        {
            x = _formants[i].Process(x);
        }

        return x;
    }

    private void Set(int index, double hertz, double bandwidth)
    {
        if (hertz > HighestHertz)
        {
            _formants[index].LetPass();
        }
        else
        {
            _formants[index].Tune(hertz, Math.Exp(-Math.PI * bandwidth * Math.Sqrt(scale) / Sound.Rate));
        }
    }

    /// <summary>A resonator of two poles that leaves low frequencies as strong as they are.</summary>
    private struct Formant
    {
        private double _gain, _feedback1, _feedback2, _y1, _y2;

        /// <summary>The radius of the poles says how long it rings: below 1, and nearer to it the narrower the formant is.</summary>
        public void Tune(double hertz, double radius)
        {
            (_feedback1, _feedback2) = (2 * radius * Math.Cos(2 * Math.PI * hertz / Sound.Rate), -radius * radius);
            _gain = 1 - _feedback1 - _feedback2;
        }

        public void LetPass() => (_gain, _feedback1, _feedback2) = (1, 0, 0);

        public double Process(double x)
        {
            double y = _gain * x + _feedback1 * _y1 + _feedback2 * _y2;
            (_y2, _y1) = (_y1, y);
            return y;
        }
    }
}
