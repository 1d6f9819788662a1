using OggVorbisEncoder;

namespace Quillfen.Packing.Sounds;

/// <summary>Encodes sounds as Ogg Vorbis, keeping the exact sample count.</summary>
internal static class Vorbis
{
    private const int BlockSize = 1024;

    /// <summary>From here on the encoder writes single channels that nobody can read.</summary>
    private const float BadMonoQuality = 0.2f;

    /// <summary>
    /// Quality runs from -0.1 (about 45 kbit/s) to 1; one channel mixes both sides. A sound that goes on from another one without a
    /// gap names it, so that its first samples are shaped by what came before.
    /// </summary>
    public static byte[] Encode(Sound sound, float quality, int channels = 2, Sound? before = null)
    {
        if (channels == 1 && quality >= BadMonoQuality)
        {
            throw new ArgumentOutOfRangeException(nameof(quality), quality, "One channel of this quality comes out damaged.");
        }

        var info = VorbisInfo.InitVariableBitRate(channels, Sound.Rate, quality);
        sound = LeadIn(info, before).Append(sound);
        var stream = new OggStream(1);
        using var file = new MemoryStream();
        WriteHeaders(info, stream, file);
        WriteSamples(channels == 2 ? [sound.Left, sound.Right] : [ToMono(sound)], info, stream, file);
        WritePages(stream, file, true);
        return file.ToArray();
    }

    /// <summary>A reader drops the first half of the longest block, so something must stand there.</summary>
    private static Sound LeadIn(VorbisInfo info, Sound? before)
    {
        int dropped = info.CodecSetup.BlockSizes[1] / 2;
        return before?.Cut(before.Length - dropped, before.Length) ?? new Sound(dropped);
    }

    private static float[] ToMono(Sound sound) => [.. sound.Left.Zip(sound.Right, (left, right) => (left + right) / 2)];

    private static void WriteHeaders(VorbisInfo info, OggStream stream, Stream file)
    {
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(stream, file, true);
    }

    private static void WriteSamples(float[][] channels, VorbisInfo info, OggStream stream, Stream file)
    {
        var state = ProcessingState.Create(info);
        int length = channels[0].Length;
        for (int at = 0; at < length; at += BlockSize)
        {
            state.WriteData(channels, Math.Min(BlockSize, length - at), at);
            WritePackets(state, stream, file);
        }

        state.WriteEndOfStream();
        WritePackets(state, stream, file);
    }

    private static void WritePackets(ProcessingState state, OggStream stream, Stream file)
    {
        while (!stream.Finished && state.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            WritePages(stream, file, false);
        }
    }

    private static void WritePages(OggStream stream, Stream file, bool force)
    {
        while (stream.PageOut(out var page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
