/*
 * Turns one line of phones into a voice, written alike to both stereo channels. The constructor
 * fixes the speaker's traits and converts phone lengths to samples. Say then walks the phones in
 * ticks of 32 samples: it eases formants and source strengths towards the present phone, reshapes
 * the Tube, fetches glottal tables from Cords and computes the samples. Finish levels, fades,
 * echoes and filters the result. Constructor and Say draw from the same generator, so adding or
 * moving a draw changes the voice for a given seed.
 */
namespace Quillfen.Packing.Sounds;

/// <summary>Synthesises one voice line: glottal source and noise through moving formants.</summary>
public sealed class Throat
{
    /// <summary>
    /// Three hills of the mouth in hertz, voice, breath, and a hiss (hertz, strength); a burst is a hiss that dies at
    /// once.
    /// </summary>
    private sealed record Phone(
        double F1, double F2, double F3, double Voice = 1, double Breath = 0, double Hiss = 0, double Hissing = 0,
        bool Burst = false, bool Nose = false)
    {
        /// <summary>
        /// An F1 of 0 marks a sound without a mouth shape of its own; Mouth passes over it and
        /// borrows one from a neighbour.
        /// </summary>
        public bool Open => F1 > 0;
    }

    private static readonly Dictionary<string, Phone> Phones = new()
    {
        ["a"] = new(760, 1260, 2600),
        ["e"] = new(490, 1880, 2560),
        ["i"] = new(300, 2250, 3000),
        ["o"] = new(480, 860, 2500),
        ["u"] = new(340, 1180, 2350),
        ["x"] = new(520, 1420, 2480),
        ["y"] = new(290, 2150, 2900, .7),
        ["w"] = new(320, 700, 2300, .7),
        ["r"] = new(420, 1400, 2100, .35),
        ["m"] = new(260, 1000, 2200, .42, Nose: true),
        ["n"] = new(270, 1550, 2400, .42, Nose: true),
        ["b"] = new(250, 800, 2200, .12),
        ["d"] = new(260, 1700, 2600, .12),
        ["g"] = new(260, 1900, 2300, .12),
        ["h"] = new(0, 0, 0, 0, 1),
        ["."] = new(0, 0, 0, 0),
        ["s"] = new(0, 0, 0, 0, 0, 6000, .4),
        ["sh"] = new(0, 0, 0, 0, 0, 3200, .45),
        ["p"] = new(0, 0, 0, 0, .25, 1000, .5, Burst: true),
        ["t"] = new(0, 0, 0, 0, .25, 4200, .5, Burst: true),
        ["k"] = new(0, 0, 0, 0, .25, 2100, .5, Burst: true),
    };

    /// <summary>
    /// Voices asks this while reading a line, because the constructor indexes the table directly
    /// and throws on an unknown sound.
    /// </summary>
    public static bool Knows(string sound) => Phones.ContainsKey(sound);

    /// <summary>
    /// The smoothing shares in Say are computed for this tick, so the glides keep their duration if
    /// it changes; the fixed factors .12, .9 and .6 there do not adapt.
    /// </summary>
    private const int Tick = 32, Hills = 14;
    private readonly Speaker _who;
    private readonly Mood.Line _line;
    private readonly (Phone Phone, int Length)[] _sounds;
    private readonly double _pitch, _breath, _temper, _size, _smile, _old, _pace, _strain;
    private SeededRandom _dice;

    public Throat(Speaker who, Mood.Line line, int seed)
    {
        (_who, _line, _dice) = (who, line, new SeededRandom(seed));
        double age = who.Set["age", 25];
        _pitch = who.Set["pitch", 57];
        _temper = who.Set["temper", .5];
        _smile = who.Set["smile", 0];
        _breath = Math.Clamp(who.Set["breath", .2] + line.Set["breath", 0], 0, 1);
        // Temper tenses and breath slackens: temper .5 with breath .2 gives .25 + .25 - .07 = .43.
        _strain = Math.Clamp(.25 + .5 * _temper - .35 * _breath + line.Set["strain", 0], 0, 1);
        // 0 up to the age of 55, 1 from 80 on.
        _old = Math.Clamp((age - 55) / 25, 0, 1);
        // A factor on durations, so larger is slower: temper .5 below 55 years gives 1.02, then
        // varied at random by some 4%.
        _pace = (1.22 - .4 * _temper) * (1 + .2 * _old) * (1 + _dice.Normal() * .04);
        // High voices live in small heads, those of children in the smallest.
        _size =
            (1 + .15 * Math.Log2(Units.Hertz(_pitch) / 115)) * (1 + .1 * Math.Clamp((14 - age) / 8, 0, 1))
                / who.Set["size", 1];
        _sounds = line.Sounds.Select(s => (Phones[s.Sound], Sound.Samples(s.Ms * _pace / 1000))).ToArray();
    }

    /// <summary>The mouth is already on its way to the next open sound.</summary>
    private Phone Mouth(int i) =>
        _sounds.Skip(i).Concat(_sounds.Take(i).Reverse()).Select(s => s.Phone).FirstOrDefault(p => p.Open) ?? Phones["x"];

    /// <summary>
    /// Points lie evenly over 0 to 1 and are joined by an S-shaped blend, flat at each point.
    /// Points 0 and 4 at .25 give f = .25, a share of .156 and so .625. At least one point is
    /// needed.
    /// </summary>
    private static double Curve(double[] points, double at)
    {
        if (points.Length == 1)
        {
            return points[0];
        }

        double x = Math.Clamp(at, 0, 1) * (points.Length - 1);
        // At the very end this picks the last pair with f = 1, so that points[i + 1] exists.
        int i = Math.Min((int)x, points.Length - 2);
        double f = x - i;
        return points[i] + (points[i + 1] - points[i]) * f * f * (3 - 2 * f);
    }

    public Sound Say()
    {
        // The tail of .12 s has loudness 0; in it the last sound dies away.
        int total = _sounds.Sum(s => s.Length), after = Sound.Samples(.12), now = 0, from = 0;
        var o = new float[total + after];
        double purr = _who.Set["purr", 0] + _line.Set["rough", 0], chirp = _who.Set["chirp", 0];
        // Shares of the remaining way covered in one tick. After 16 ms, stretched by the pace, the
        // mouth has gone about 63% of its way; the sources need 9 ms.
        double near = 1 - Math.Exp(
            -Tick / (.016 * _pace * Sound.Rate)), quick = 1 - Math.Exp(-Tick / (.009 * Sound.Rate));
        double voice = 0,
            air = 0, hissing = 0, nose = 0, phase = 0, wobble = 0, shake = _dice.Next(), lift = chirp, burst = 1,
            tense = _strain;
        var mouth = Mouth(0);
        // Starting on the first target avoids a glide up from 0 Hz.
        double f1 = mouth.F1, f2 = mouth.F2, f3 = mouth.F3;
        var tube = new Tube();
        var hiss = new BiquadFilter();

        for (int t = 0; t < o.Length; t += Tick)
        {
            // A loop, as sounds shorter than a tick may be passed together. The last sound stays
            // current through the tail.
            while (now < _sounds.Length - 1 && t >= from + _sounds[now].Length)
            {
                from += _sounds[now].Length;
                // A syllable starts where a fully voiced sound follows a weaker one, as in "m"
                // then "a"; two vowels in a row do not chirp again.
                if (_sounds[now].Phone.Voice < 1 && _sounds[now + 1].Phone.Voice >= 1)
                {
                    lift = chirp;
                }

                burst = 1;
                mouth = Mouth(++now);
            }

            var p = _sounds[now].Phone;
            double at = t / (double)total, loud = t < total ? Curve(_line.Loud, at) : 0;

            // Everything moves towards the present sound, and nothing ever stands quite still.
            wobble += (_dice.Normal() - wobble) * .12;
            // Louder speech opens the mouth: the first hill aims at .92 of its table value in
            // silence and 1.08 at loudness 1.
            f1 += (mouth.F1 * (.92 + .16 * loud + wobble * .06) - f1) * near;
            f2 += (mouth.F2 * (1 + .14 * _smile) - f2) * near;
            f3 += (mouth.F3 * (1 + .07 * _smile) - f3) * near;
            nose += ((p.Nose ? 1 : 0) - nose) * near;
            // In the tail the voice fades at about a third of the speed, so that it does not break
            // off.
            voice += (p.Voice * loud - voice) * (t < total ? quick : quick * .35);
            // Breathy speakers add air to voiced sounds too: breath .2 adds .07 to a full vowel.
            air += ((p.Breath + _breath * p.Voice * .35) * loud - air) * quick;
            if (p.Burst)
            {
                // After seven ticks less than half of the burst is left.
                burst *= .9;
            }

            hissing += (p.Hissing * loud * burst - hissing) * .6;
            // The chirp fades with a time constant of about 30 ms.
            lift *= 1 - .3 * quick;
            // Loudness .8 leaves the strain as it is; 1 adds .1.
            tense += (Math.Clamp(_strain + (loud - .8) * .5 + wobble * .1, 0, .999) - tense) * near;

            // The voice rises with the mood, but nobody leaves the own register by much.
            shake += (5.3 + _dice.Normal()) * Tick / Sound.Rate;
            double rise = Curve(_line.Pitch, at) * (.65 + .7 * _temper), tremor = _old * .45 * Math.Sin(2 * Math.PI * shake);
            // Beyond 6 semitones only .45 of the excess counts: 10 becomes 7.8.
            if (rise > 6)
            {
                rise = 6 + (rise - 6) * .45;
            }

            // All offsets are added in semitones before the conversion, so they sound equally wide
            // in low and high voices. The step is the part of a glottal cycle per sample.
            double hz = Units.Hertz(_pitch + rise + lift + wobble * (.25 + .3 * _old) + tremor), step = hz / Sound.Rate;

            tube.Shape(f1, f2, f3, _size, hz, nose, _breath);
            if (p.Hiss > 0)
            {
                // The root lets the hiss follow the head size less than the vowels do: size 1.21
                // moves it by 1.1.
                hiss = hiss.BandPass(p.Hiss * Math.Sqrt(_size), 1.4);
            }

            var (soft, hard, mix) = Cords.At(hz, tense);
            // Swings between 1 and .4, purr times a second.
            double rattle = purr > 0 ? 1 - .6 * Math.Pow(.5 + .5 * Math.Sin(2 * Math.PI * purr * t / Sound.Rate), 2) : 1;
            double strength = voice * rattle * (1 + _dice.Normal() * .05);
            for (int i = 0; i < Tick && t + i < o.Length; i++)
            {
                phase += step;
                if (phase >= 1)
                {
                    phase--;
                }

                // While the voice sounds, breath comes in puffs: 1.12 right after phase 0, falling
                // to .4 from phase .6 on. Without voice it flows evenly.
                double noise = _dice.Bipolar(), puff = voice > .05 ? .4 + 1.2 * Math.Max(0, .6 - phase) : 1;
                // Breath passes through the tube with the voice; the hiss is added behind it and
                // keeps its own band. Both use the same noise value.
                o[t + i] =
                    (float)(tube.Run(Cords.Read(soft, hard, mix, phase) * strength + noise * air * puff * .13)
                        + hiss.Process((float)noise) * hissing * .5);
            }
        }

        return Finish(o, after);
    }

    private Sound Finish(float[] o, int after)
    {
        Level(o);
        for (int i = 0; i < after / 3; i++)
        {
            // Counts back from the end, so the very last sample is 0. The smoothing alone only
            // approaches silence and could leave a click.
            o[o.Length - 1 - i] *= i * 3f / after;
        }

        // A pot, a cup or a hat answers with its own short echo.
        int pot = Sound.Samples(_who.Set["pot", 0] / 1000);
        // A delay of 0 would add each sample to itself.
        if (pot > 0)
        {
            for (int i = pot; i < o.Length; i++)
            {
                // Reads samples that already carry echo, so going forwards gives repeats of .62,
                // .38, .24 and so on.
                o[i] += o[i - pot] * .62f;
            }
        }

        // Cuts rumble below the voice; from about 257 Hz upwards the limit of 180 holds.
        new BiquadFilter().HighPass(Math.Min(180, Units.Hertz(_pitch) * .7)).Process(o);
        // Low voices get more treble: pitch 57 gives a gain of 2, 62 and above none, 44.5 and
        // below the full 7.
        new BiquadFilter().Shelf(2400, Math.Clamp((62 - _pitch) * .4, 0, 7), true).Process(o);
        var s = new Sound(o.Length);
        o.CopyTo(s.Left, 0);
        o.CopyTo(s.Right, 0);
        return s;
    }

    /// <summary>Evens out where a partial of the voice happens to meet a hill of the mouth.</summary>
    private static void Level(float[] o)
    {
        // The envelope rises within about 4 ms and falls within about 50, so it follows syllables
        // rather than single waves.
        double env = 0,
            top = 0, up = 1 - Math.Exp(-1 / (.004 * Sound.Rate)), down = 1 - Math.Exp(-1 / (.05 * Sound.Rate));
        var curve = new double[o.Length];
        for (int i = 0; i < o.Length; i++)
        {
            double v = Math.Abs(o[i]);
            curve[i] = env += (v - env) * (v > env ? up : down);
            top = Math.Max(top, env);
        }

        for (int i = 0; i < o.Length; i++)
        {
            // Quiet parts are raised against the peak: the peak gets .97, a tenth of it 2.3. The
            // .06 keeps near silence from being raised more than about 3.5 times.
            o[i] *= (float)Math.Pow(curve[i] / top + .06, -.45);
        }
    }

    /// <summary>
    /// The way from the throat to the lips: a hill about every 1,000 Hz, of which the tongue moves the first three.
    /// </summary>
    private sealed class Tube
    {
        /// <summary>
        /// Input gain, two feedback factors and the last two outputs of each hill. Shape leaves the
        /// outputs alone, so the ringing carries on across ticks.
        /// </summary>
        private readonly double[] _a = new double[Hills],
            _b = new double[Hills], _c = new double[Hills], _y1 = new double[Hills], _y2 = new double[Hills];

        public void Shape(double f1, double f2, double f3, double size, double hz, double nose, double breath)
        {
            for (int i = 0; i < Hills; i++)
            {
                var (hill, width) = i switch
                {
                    // The first hill never falls below the voice itself: for high notes the mouth opens.
                    0 => (Math.Max(f1 * size, hz * 1.02), 60 + hz * .22 + 90 * nose + 60 * breath),
                    1 => (f2 * size, 80 + hz * .12 + 150 * nose),
                    2 => (f3 * size, 150),
                    _ => ((500 + 1000 * i) * size, 30.0 + 60 * i),
                };
                // Such a hill passes its input unchanged. The highest, 13,500 Hz, gets there at
                // sizes above about 1.26.
                if (hill > 17000)
                {
                    (_a[i], _b[i], _c[i]) = (1, 0, 0);
                    continue;
                }

                // The width is positive, so r stays below 1 and the ringing dies out; a wider hill
                // dies sooner.
                double r = Math.Exp(-Math.PI * width * Math.Sqrt(size) / Sound.Rate);
                (_b[i], _c[i]) = (2 * r * Math.Cos(2 * Math.PI * hill / Sound.Rate), -r * r);
                // Makes the gain exactly 1 at 0 Hz, whatever the hill and width.
                _a[i] = 1 - _b[i] - _c[i];
            }
        }

        public double Run(double x)
        {
            for (int i = 0; i < Hills; i++)
            {
                // The hills stand in a row: the output of one is the input of the next.
                double y = _a[i] * x + _b[i] * _y1[i] + _c[i] * _y2[i];
                (_y2[i], _y1[i], x) = (_y1[i], y, y);
            }

            return x;
        }
    }
}
