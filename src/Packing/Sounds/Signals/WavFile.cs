namespace Quillfen.Packing.Sounds;

/// <summary>Writes sounds as WAV files of 16 bits.</summary>
internal static class WavFile
{
    private const int HeaderSize = 44, LoopSize = 68, Channels = 2, BytesPerSample = 4;

    /// <summary>The loop, if there is one, stands in the file as its "smpl" chunk.</summary>
    public static void Save(Sound sound, string path, (int Start, int End)? loop = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var writer = new BinaryWriter(File.Create(path));
        WriteHeader(writer, sound.Length * BytesPerSample, loop == null ? 0 : LoopSize);
        WriteSamples(writer, sound);
        if (loop is var (start, end))
        {
            WriteLoop(writer, start, end);
        }
    }

    private static void WriteHeader(BinaryWriter writer, int samplesSize, int loopSize)
    {
        writer.Write("RIFF"u8);
        writer.Write(HeaderSize + samplesSize + loopSize - 8);
        writer.Write("WAVEfmt "u8);
        writer.Write(16); // The size of what describes the format:
        writer.Write((short)1); // uncompressed,
        writer.Write((short)Channels);
        writer.Write(Sound.Rate);
        writer.Write(Sound.Rate * BytesPerSample);
        writer.Write((short)BytesPerSample);
        writer.Write((short)(BytesPerSample / Channels * 8));
        writer.Write("data"u8);
        writer.Write(samplesSize);
    }

    /// <summary>With a little dither, which turns the rounding errors of soft sounds into even noise.</summary>
    private static void WriteSamples(BinaryWriter writer, Sound sound)
    {
        var random = new SeededRandom(1);
        for (int i = 0; i < sound.Length; i++)
        {
            float dither = (random.Next() + random.Next() - 1) * 0.5f;
            writer.Write(Round(sound.Left[i], dither));
            writer.Write(Round(sound.Right[i], -dither));
        }
    }

    private static short Round(float value, float dither) =>
        value == 0 ? (short)0 : (short)Math.Clamp(MathF.Round(value * 32767 + dither), -32768, 32767);

    private static void WriteLoop(BinaryWriter writer, int start, int end)
    {
        writer.Write("smpl"u8);
        // Besides the loop only its size, the nanoseconds of a sample, the note (c4) and the number of loops matter.
        int[] fields = [LoopSize - 8, 0, 0, 1_000_000_000 / Sound.Rate, 60, 0, 0, 0, 1, 0, 0, 0, start, end - 1, 0, 0];
        foreach (int field in fields)
        {
            writer.Write(field);
        }
    }
}
