/*
 * Keeps two float channels of equal length, builds them up with Add and Mix, and writes them as a
 * WAV file. Cut, Append and TrimEnd return new buffers; Add and Mix change this one and drop what
 * falls outside it. Save fills a single byte array with header, samples and optional loop chunk
 * before it touches the disk, and values beyond full scale are clipped only there, in Round.
 */
using System.Buffers.Binary;

namespace Quillfen.Packing.Sounds;

/// <summary>A stereo sample buffer.</summary>
public sealed class Sound(int length)
{
    public const int Rate = 44100;
    public readonly float[] Left = new float[length], Right = new float[length];
    public int Length => Left.Length;
    public double Seconds => Length / (double)Rate;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public void Add(int at, float left, float right)
    {
        if ((uint)at >= (uint)Left.Length)
        {
            return;
        }

        Left[at] += left;
        Right[at] += right;
    }

    public void Mix(Sound other, float left, float right, int at = 0)
    {
        int n = Math.Min(other.Length, Length - at);
        for (int i = Math.Max(0, -at); i < n; i++)
        {
            Left[at + i] += other.Left[i] * left;
            Right[at + i] += other.Right[i] * right;
        }
    }

    public Sound Cut(int from, int to)
    {
        var s = new Sound(to - from);
        Array.Copy(Left, from, s.Left, 0, s.Length);
        Array.Copy(Right, from, s.Right, 0, s.Length);
        return s;
    }

    public Sound Append(Sound next)
    {
        var s = new Sound(Length + next.Length);
        s.Mix(this, 1, 1);
        s.Mix(next, 1, 1, Length);
        return s;
    }

    /// <summary>Cuts the silence after the last audible sample and lets the end fade.</summary>
    public Sound TrimEnd(float floor = 0.0006f)
    {
        int end = Length;
        while (end > 1 && Math.Abs(Left[end - 1]) < floor && Math.Abs(Right[end - 1]) < floor)
        {
            end--;
        }

        end = Math.Min(Length, end + Samples(0.01));
        var s = Cut(0, end);
        // The fade can't be longer than the sound, or the index below would become negative. The
        // last sample gets a factor of 0.
        int fade = Math.Min(end, Samples(0.04));
        for (int i = 0; i < fade; i++)
        {
            float g = i / (float)fade;
            s.Left[end - 1 - i] *= g;
            s.Right[end - 1 - i] *= g;
        }

        return s;
    }

    /// <summary>
    /// Writes 16 bits with a little dither. The loop, if there is one, stands in the file as its "smpl" chunk.
    /// </summary>
    public void Save(string path, (int From, int To)? loop = null)
    {
        int data = Length * 4, extra = loop == null ? 0 : 68;
        // 44 bytes of header, 4 for each pair of samples, 68 for the loop chunk. A new array is
        // all zeros, so loop fields not set below count as 0.
        var b = new byte[44 + data + extra];
        var w = b.AsSpan();
        void Tag(int at, string s) { for (int i = 0; i < 4; i++) { b[at + i] = (byte)s[i]; } }
        void Int(int at, int v) => BinaryPrimitives.WriteInt32LittleEndian(b.AsSpan(at), v);
        Tag(0, "RIFF");
        Int(4, b.Length - 8);
        Tag(8, "WAVE");
        Tag(12, "fmt ");
        Int(16, 16);
        // Two 16-bit fields in one little-endian number: 1 in the low half means uncompressed, 2
        // in the high half is the channel count. Offset 32 packs 4 bytes per pair and 16 bits per
        // sample likewise.
        Int(20, 2 << 16 | 1);
        Int(24, Rate);
        Int(28, Rate * 4);
        Int(32, 16 << 16 | 4);
        Tag(36, "data");
        Int(40, data);
        // The fixed seed makes equal sounds give equal bytes. Two draws together spread the dither
        // in a triangle within half a step around 0.
        var dice = new SeededRandom(1);
        for (int i = 0; i < Length; i++)
        {
            float dither = (dice.Next() + dice.Next() - 1) * 0.5f;
            BinaryPrimitives.WriteInt16LittleEndian(w[(44 + i * 4)..], Round(Left[i], dither));
            BinaryPrimitives.WriteInt16LittleEndian(w[(46 + i * 4)..], Round(Right[i], -dither));
        }

        if (loop is var (from, to))
        {
            int at = 44 + data;
            Tag(at, "smpl");
            Int(at + 4, 60);
            Int(at + 16, 1_000_000_000 / Rate);
            Int(at + 20, 60);
            Int(at + 36, 1);
            Int(at + 52, from);
            // The chunk names the last sample that is played, while To is exclusive: a loop of (0,
            // 44100) is stored as 0 and 44099.
            Int(at + 56, to - 1);
        }

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, b);
    }

    /// <summary>
    /// An exact 0 gets no dither, so digital silence stays silent.
    /// </summary>
    private static short Round(float v, float dither) =>
        v == 0 ? (short)0 : (short)Math.Clamp(MathF.Round(v * 32767 + dither), -32768, 32767);
}
