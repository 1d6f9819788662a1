/*
 * Checks the sound side of packing: music that is cut into an intro and a loop, the Vorbis
 * encoder, and the reader of the voices file. The encoder tests go the whole way round, encoding a
 * Sound, decoding the bytes with NVorbis and comparing the samples with those that went in. The
 * readers take a path, so texts written in the tests pass through temporary files.
 */
using NVorbis;
using Quillfen.Packing;
using Quillfen.Packing.Sounds;
using Xunit;

namespace Quillfen.Tests;

public sealed class SoundTests
{
    private const string Tune = """
        title Test
        key F
        tempo 150
        part lead clarinet
        part low cellos
        == A loud=mf
        chords | F | C7 |
        lead   | a4 c5 f5 c5 | g4 bb4 e5 c5 |
        low    | f2 | c3 |
        == B as A
        play A : B B
        """;

    [Fact]
    public void IntroAndLoopJoinOnTheSampleWithoutAClick()
    {
        var (sound, from, to) = Render(Tune);
        // The two cuts share the border: the intro ends just before sample from, and the loop
        // starts on it.
        Sound intro = sound.Cut(0, from), loop = sound.Cut(from, to);
        var heardIntro = Decode(Vorbis.Encode(intro, 0.15f));
        // When the loop repeats, its own end is what was heard just before its start, so it is
        // handed to the encoder as the sound before.
        var heardLoop = Decode(Vorbis.Encode(loop, 0.15f, before: loop));

        Assert.Equal(intro.Length, heardIntro.Length);
        Assert.Equal(loop.Length, heardLoop.Length);
        // A click is a step that the music itself never takes.
        float usual = Enumerable.Range(1, heardLoop.Length - 1).Max(i => Math.Abs(heardLoop[i] - heardLoop[i - 1]));
        // The step across the seam may be at most 70% of the largest step between neighbouring
        // samples inside the loop. The next line asks the same of the loop's end running into its
        // own start.
        Assert.InRange(Math.Abs(heardLoop[0] - heardIntro[^1]), 0, usual * 0.7f);
        Assert.InRange(Math.Abs(heardLoop[0] - heardLoop[^1]), 0, usual * 0.7f);
        // Around the seam it sounds like the piece that was never cut.
        Assert.InRange(Difference(heardIntro[^400..], intro.Left[^400..]), 0, 0.25);
        Assert.InRange(Difference(heardLoop[..400], loop.Left[..400]), 0, 0.25);
    }

    [Theory]
    [InlineData(-0.05f, 1)]
    [InlineData(0.1f, 1)]
    [InlineData(0.1f, 2)]
    [InlineData(0.3f, 2)]
    public void NothingIsLostAtTheBeginningInAnyQuality(float quality, int channels)
    {
        var tone = new Sound(20000);
        for (int i = 0; i < tone.Length; i++)
        {
            // At 0.06 radians a sample, one wave takes about 105 samples, so the 3000 compared
            // below hold more than 28 waves. A missing or shifted beginning would show as a large
            // difference.
            tone.Left[i] = tone.Right[i] = 0.4f * MathF.Sin(i * 0.06f);
        }

        var heard = Decode(Vorbis.Encode(tone, quality, channels));

        Assert.Equal(tone.Length, heard.Length);
        Assert.InRange(Difference(heard[..3000], tone.Left[..3000]), 0, 0.25);
    }

    [Theory]
    [InlineData("mood shout\n  q40 a90", "there is no sound 'q'")]
    [InlineData("mood shout\n  a", "'a' needs a length")]
    public void ASlipInTheVoicesIsNamedWithItsLine(string text, string expected)
    {
        string file = Path.GetTempFileName();
        File.WriteAllText(file, "# who speaks\n" + text);
        var error = Assert.Throws<InvalidDataException>(() => new Voices(file));
        Assert.Equal($"{file}(3): {expected}", error.Message);
        File.Delete(file);
    }

    [Fact]
    public void ASituationAsksForTheTakeBehindItsMoodOrTheFirst()
    {
        string file = Path.GetTempFileName();
        // The second entry has no number and must come back with take 1.
        File.WriteAllText(file, "say\nhero thinking 1  relation thanks  player joy 2");
        Assert.Equal(
            [new("hero", "thinking", 1), new("relation", "thanks", 1), new("player", "joy", 2)], new Voices(file).Situations);
        File.Delete(file);
    }

    private static (Sound, int From, int To) Render(string tune)
    {
        string file = Path.GetTempFileName();
        File.WriteAllText(file, tune);
        var orchestra = new Orchestra(Sources.Find(AppContext.BaseDirectory).In("sounds", "instruments.txt"));
        var piece = MusicRenderer.Render(new Arrangement(ScoreReader.Read(file), orchestra));
        File.Delete(file);
        return piece;
    }

    private static float[] Decode(byte[] file)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        // Samples of the channels lie interleaved. The room for 4096 more per channel lets the
        // decoder deliver beyond its stated total without overrunning the array.
        float[] both = new float[(reader.TotalSamples + 4096) * reader.Channels];
        int count = 0, read;
        // One call may give fewer samples than asked for, so reading goes on until a call gives
        // none or the array is full.
        while ((read = reader.ReadSamples(both, count, Math.Min(4096, both.Length - count))) > 0)
        {
            count += read;
        }

        Assert.True(count >= reader.TotalSamples * reader.Channels);
        // Takes the first channel only and stops at the stated total, which is why callers compare
        // with Left.
        return [.. Enumerable.Range(0, (int)reader.TotalSamples).Select(i => both[i * reader.Channels])];
    }

    // The strength of what differs, as a share of the sound's own.
    private static double Difference(float[] heard, float[] meant) =>
        Math.Sqrt(heard.Zip(meant, (h, m) => Math.Pow(h - m, 2)).Sum() / meant.Sum(m => m * m));
}
