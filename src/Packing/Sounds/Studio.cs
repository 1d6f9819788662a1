namespace Quillfen.Packing.Sounds;

/// <summary>Effects: recipes of instruments and raw layers, finished like everything short.</summary>
public static class Studio
{
    public const double Goal = -12;

    public static Sound Finish(Sound dry, double room, double quiet = 0, bool isVoice = false)
    {
        var all = new Sound(dry.Length + Sound.Samples(1));
        all.Mix(dry, 1, 1);
        if (room > 0)
        {
            var send = new Sound(all.Length);
            send.Mix(dry, (float)room, (float)room);
            all.Mix(Room.Fill(send, .7), 1, 1);
        }

        all = all.TrimEnd(.0012f * Top(all));
        // Short knocks may stay softer: the limiter never takes more than 4 dB from a peak.
        for (int i = 0; i < 2; i++)
        {
            Master.Scale(
                all,
                Math.Min(Goal - quiet - Master.Moment(all, isVoice), Master.Ceiling + (i == 0 ? 4 : 1) - Master.TruePeak(all)));
            Master.Limit(all);
        }

        return all;
    }

    private static float Top(Sound s) => Math.Max(s.Left.Max(Math.Abs), s.Right.Max(Math.Abs));
}
