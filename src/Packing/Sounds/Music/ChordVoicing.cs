namespace Quillfen.Packing.Sounds;

/// <summary>Chooses the pitches with which a part plays a chord.</summary>
internal static class ChordVoicing
{
    /// <summary>So many notes near a centre, moving as little as they can from those before.</summary>
    public static int[] Find(Chord chord, int count, int centre, int[]? before)
    {
        List<int> tones = [.. chord.Tones.Select(tone => (chord.Root + tone) % 12)];
        while (tones.Count > count)
        {
            // The fifth of a large chord says least; the root is heard in the bass.
            tones.RemoveAt(tones.Count > 4 ? 2 : 0);
        }

        int[] best = [];
        double lowestCost = double.MaxValue;
        for (int lowest = centre - 13; lowest <= centre + 4; lowest++)
        {
            if (tones.Contains((lowest + 120) % 12))
            {
                int[] voicing = Stack(tones, count, lowest);
                double cost = Cost(voicing, tones, centre, before);
                if (cost < lowestCost)
                {
                    (lowestCost, best) = (cost, voicing);
                }
            }
        }

        return best;
    }

    /// <summary>The chord's next tones above the lowest, but never two a semitone apart.</summary>
    private static int[] Stack(List<int> tones, int count, int lowest)
    {
        var voicing = new int[count];
        voicing[0] = lowest;
        for (int i = 1; i < count; i++)
        {
            int pitch = voicing[i - 1] + 2;
            while (!tones.Contains(pitch % 12))
            {
                pitch++;
            }

            voicing[i] = pitch;
        }

        return voicing;
    }

    /// <summary>In semitones: the way from the centre and from the notes before. A tone that is missing counts as six.</summary>
    private static double Cost(int[] voicing, List<int> tones, int centre, int[]? before)
    {
        int missing = tones.Except(voicing.Select(pitch => pitch % 12)).Count();
        double cost = Math.Abs(voicing.Average() - centre) * (before == null ? 3 : .9) + missing * 6;
        foreach (var (pitch, last) in voicing.Zip(before ?? []))
        {
            cost += Math.Abs(pitch - last);
        }

        return cost;
    }
}
