using OggVorbisEncoder;

namespace Quillfen.Packing.Sounds;

/// <summary>Encodes sounds as Ogg Vorbis, keeping the exact sample count.</summary>
public static class Vorbis
{
    private const int Piece = 1024;

    /// <summary>From here on the encoder writes single channels that nobody can read.</summary>
    private const float BadMono = 0.2f;

    /// <summary>
    /// Quality runs from -0.1 (about 45 kbit/s) to 1; one channel mixes both sides. A sound that goes on from another
    /// one without a gap names it, so that its first samples are shaped by what came before.
    /// </summary>
    public static byte[] Encode(Sound sound, float quality, int channels = 2, Sound? before = null)
    {
        if (channels == 1 && quality >= BadMono)
        {
            throw new ArgumentOutOfRangeException(nameof(quality), quality, "One channel of this quality comes out damaged.");
        }

        var info = VorbisInfo.InitVariableBitRate(channels, Sound.Rate, quality);
        // A reader drops the first half of the longest block.
        int dropped = info.CodecSetup.BlockSizes[1] / 2;
        var lead = before?.Cut(before.Length - dropped, before.Length) ?? new Sound(dropped);
        sound = lead.Append(sound);
        float[][] samples = channels == 2 ? [sound.Left, sound.Right] : [Mono(sound)];
        var stream = new OggStream(1);
        using var file = new MemoryStream();
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        Flush(stream, file, true);

        var state = ProcessingState.Create(info);
        for (int at = 0; at < sound.Length; at += Piece)
        {
            state.WriteData(samples, Math.Min(Piece, sound.Length - at), at);
            Take(state, stream, file);
        }

        state.WriteEndOfStream();
        Take(state, stream, file);
        Flush(stream, file, true);
        return file.ToArray();
    }

    private static void Take(ProcessingState state, OggStream stream, Stream file)
    {
        while (!stream.Finished && state.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            Flush(stream, file, false);
        }
    }

    private static void Flush(OggStream stream, Stream file, bool force)
    {
        while (stream.PageOut(out var page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }

    private static float[] Mono(Sound s) => [.. s.Left.Zip(s.Right, (l, r) => (l + r) / 2)];
}
