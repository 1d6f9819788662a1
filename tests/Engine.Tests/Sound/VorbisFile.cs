/*
 * Encodes an array of samples into a complete Ogg Vorbis file in memory, so tests need no sound
 * files on disk. Samples go through three stages: ProcessingState turns them into packets,
 * OggStream gathers packets into pages, and Flush copies finished pages to the file.
 */
using OggVorbisEncoder;

namespace Quillfen.Tests;

/// <summary>Makes Ogg Vorbis files of one channel for tests.</summary>
internal static class VorbisFile
{
    /// <summary>So many samples at the beginning are lost to every reader.</summary>
    public const int Dropped = 1024;

    public static byte[] Encode(float[] values, int rate = 44100)
    {
        var info = VorbisInfo.InitVariableBitRate(1, rate, 0.1f);
        var stream = new OggStream(1);
        using var file = new MemoryStream();
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        // A decoder needs the three header packets in this order before any audio. Forcing the
        // page out lets the audio begin on a new one.
        Flush(stream, file, force: true);

        var state = ProcessingState.Create(info);
        // Feeds blocks of 1024, the last one shorter: 44100 values make 43 full blocks and one of
        // 68.
        for (var at = 0; at < values.Length; at += 1024)
        {
            state.WriteData([values], Math.Min(1024, values.Length - at), at);
            Take(state, stream, file);
        }

        // Marks the end so that the encoder releases what it still holds back; the drain and the
        // forced flush must follow, or the tail would be missing.
        state.WriteEndOfStream();
        Take(state, stream, file);
        Flush(stream, file, force: true);
        return file.ToArray();
    }

    private static void Take(ProcessingState state, OggStream stream, MemoryStream file)
    {
        while (!stream.Finished && state.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            Flush(stream, file, force: false);
        }
    }

    /// <summary>
    /// Without force only full pages come out, and the rest waits for more packets.
    /// </summary>
    private static void Flush(OggStream stream, MemoryStream file, bool force)
    {
        while (stream.PageOut(out var page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
