namespace Quillfen.Packing.Sounds;

/// <summary>Renders and mixes an arrangement.</summary>
internal sealed class MusicRenderer
{
    /// <summary>Samples by which a note may miss an edge of the loop and still belong to it.</summary>
    private const int Seam = 2000;

    /// <summary>Samples after the end whose notes are still played, so that a phrase which goes on is shaped the same.</summary>
    private const int Beyond = 8 * Sound.Rate;

    private readonly Arrangement _arrangement;
    private readonly int _loopStart, _loopEnd, _overlap = Sound.Samples(5);
    private readonly Sound _mix, _reverbSend;

    private MusicRenderer(Arrangement arrangement)
    {
        _arrangement = arrangement;
        (_loopStart, _loopEnd) = (arrangement.LoopStart, arrangement.LoopEnd);
        _mix = new Sound(_loopEnd + _overlap + Sound.Rate);
        _reverbSend = new Sound(_mix.Length);
    }

    /// <summary>
    /// The piece with its loop points. They lie a few seconds into the loop, where nothing of the intro is heard any more; so after the
    /// loop's end its beginning is played once again, with all that still rings.
    /// </summary>
    public static (Sound Music, int LoopStart, int LoopEnd) Render(Arrangement arrangement) => new MusicRenderer(arrangement).Render();

    private (Sound, int, int) Render()
    {
        foreach (var performer in _arrangement.Performers.Where(performer => performer.Notes.Count > 0))
        {
            Mix(performer.Part.Settings, RenderPart(performer));
        }

        _mix.Mix(Reverb.Process(_reverbSend), StereoGain.Unity);
        Mastering.FinishMusic(_mix, _loopStart, _loopEnd);
        int start = _loopStart + _overlap, end = _loopEnd + _overlap;
        JoinLoop(_mix.Left, start, end);
        JoinLoop(_mix.Right, start, end);
        return (_mix.Cut(0, end), start, end);
    }

    private Sound RenderPart(Performer performer)
    {
        var sound = new Sound(_mix.Length);
        foreach (var phrase in Phrasing.Split([.. performer.Notes, .. Repeat(performer.Notes)], performer.Instrument, IsAtSeam))
        {
            performer.Instrument.Play(sound, phrase);
        }

        performer.Instrument.ApplyBody(sound);
        return sound;
    }

    /// <summary>The loop's notes as often as the overlap plays them again.</summary>
    private IEnumerable<Note> Repeat(List<Note> notes)
    {
        int length = _loopEnd - _loopStart;
        return Enumerable.Range(1, _overlap / length + 1)
            .SelectMany(round => notes.Where(note => note.Start >= _loopStart - Seam)
                .Select(note => note with { Start = note.Start + length * round }))
            .Where(note => note.Start < _mix.Length + Beyond);
    }

    private bool IsAtSeam(Note note) => Math.Abs(note.Start - _loopStart) < Seam || Math.Abs(note.Start - _loopEnd) < Seam;

    private void Mix(Settings settings, Sound sound)
    {
        var gain = StereoGain.ConstantPower((float)settings["pan", 0], Units.Gain(settings["level", 0]));
        _mix.Mix(sound, gain);
        _reverbSend.Mix(sound, gain * (float)settings["room", .3]);
    }

    /// <summary>Both places sound the same but for what lies 50 dB below; the last 50 ms take that away too.</summary>
    private static void JoinLoop(float[] samples, int start, int end)
    {
        int fade = Sound.Samples(.05);
        for (int i = 1; i <= fade; i++)
        {
            samples[end - i] += (samples[start - i] - samples[end - i]) * (1 - (i - 1) / (float)fade);
        }
    }
}
