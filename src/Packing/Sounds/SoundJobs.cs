/*
 * Lists the jobs that turn the text files under "sounds" into Ogg files, and holds the methods
 * that do the work. All only describes: each job carries a delegate, the files it reads, a digest
 * of the sound code and a cost, and the rendering happens when the delegate is called with a
 * workbench. Each Make method renders, encodes with Vorbis and hands the bytes to AddFile, which
 * uses the address as the file name too. The jobs share one orchestra and one set of voices,
 * loaded on first use.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Jobs;

namespace Quillfen.Packing.Sounds;

/// <summary>
/// Music as "bgm_NAME_intro" and "bgm_NAME_loop", effects as "se_NAME", and what everybody says as "voice_WHO_SITUATION". Scores
/// become notes in an <see cref="Arrangement"/>, instruments and voices make sounds, <see cref="Mastering"/> finishes them all.
/// </summary>
internal sealed class SoundJobs(Sources sources, CodeDigest code)
{
    // Quality of the encoder: music is listened to, voices are short and many.
    private const float MusicQuality = 0.15f, EffectQuality = 0.1f, VoiceQuality = -0.05f;
    private const double VoiceReverb = 0.1;

    /// <summary>When opponents speak.</summary>
    private static readonly HashSet<string> OpponentSituations =
        ["battleStart", "action", "attack", "skillA", "skillB", "smallDamage", "bigDamage", "special", "lose"];

    /// <summary>The heroes of whom one calls the title at each start. Their calls ship with the program.</summary>
    private static readonly string[] TitleCallers =
        ["hisaka-honori", "kikudama-senko", "akehashi-rento", "honami-toto", "nekoya-daikon", "sumie-fudeka"];

    private readonly string _instruments = sources.In("sounds", "instruments.txt");
    private readonly string _speech = sources.In("sounds", "voices.txt");
    private readonly string _effects = sources.In("sounds", "effects.txt");

    /// <summary>
    /// Lazy builds one instance even if several threads ask at once, as the parallel effects may.
    /// The path is spelled out again because a field initializer can't refer to another instance
    /// field.
    /// </summary>
    private readonly Lazy<Orchestra> _orchestra = new(() => new Orchestra(sources.In("sounds", "instruments.txt")));
    private readonly Lazy<Voices> _voices = new(() => new Voices(sources.In("sounds", "voices.txt")));

    public IEnumerable<Job> All()
    {
        string digest = code.Of("Packing/Sounds");
        Job MakeJob(string name, string bundle, Action<Workbench> make, int cost, params string[] inputs) =>
            new(name, bundle, make) { Inputs = inputs, Code = digest, Cost = cost };

        foreach (string file in sources.Files("sounds/music", "*.txt"))
        {
            // A score "night-walk.txt" becomes "night_walk" in the bundle "music-night_walk"; only
            // "title" goes into "builtin".
            string name = Path.GetFileNameWithoutExtension(file).Replace('-', '_'), bundle = name == "title" ? "builtin" : $"music-{name}";
            yield return MakeJob($"music-{name}", bundle, bench => MakeMusic(bench, file, name), 100, file, _instruments);
        }

        yield return MakeJob("effects", "builtin", MakeEffects, 90, _effects, _instruments, _speech);
        yield return MakeJob("title-calls", "builtin", MakeTitleCalls, 5, _speech);
        // The job list depends on the contents of voices.txt, so enumerating this far loads the
        // voices.
        foreach (var speaker in _voices.Value.Speakers)
        {
            yield return MakeJob($"voice-{speaker.Name}", $"character-{speaker.Name}", bench => MakeVoice(bench, speaker), 8, _speech);
        }
    }

    private void MakeMusic(Workbench bench, string file, string name)
    {
        var (music, loopStart, loopEnd) = MusicRenderer.Render(new Arrangement(ScoreReader.Read(file), _orchestra.Value));
        // What the renderer gives after loopEnd goes into neither file.
        Sound intro = music.Cut(0, loopStart), loop = music.Cut(loopStart, loopEnd);
        AddFile(bench, $"bgm_{name}_intro", Vorbis.Encode(intro, MusicQuality));
        // The loop follows itself, so its own end serves as the lead-in of its encoding and the
        // seam stays smooth. It must be at least as long as the lead-in that Vorbis cuts from it,
        // or the cut throws.
        AddFile(bench, $"bgm_{name}_loop", Vorbis.Encode(loop, MusicQuality, before: loop));
    }

    private void MakeEffects(Workbench bench)
    {
        var effects = Effect.Read(_effects);
        // AsOrdered keeps the results in the order of the effects, which the Zip below relies on
        // to pair names with files. ToList finishes the parallel part first, so the workbench is
        // used from one thread only.
        var files = effects.AsParallel().AsOrdered()
            .Select(effect => Vorbis.Encode(effect.Play(_orchestra.Value, _voices.Value), EffectQuality)).ToList();
        foreach (var (effect, file) in effects.Zip(files))
        {
            AddFile(bench, "se_" + effect.Name, file);
        }
    }

    private void MakeVoice(Workbench bench, Speaker speaker)
    {
        string prefix = $"voice_{CharacterJobs.ResourceName(speaker.Name)}_";
        // Situations that ask for the same take share a file.
        foreach (var same in _voices.Value.Situations
            .Where(situation => !speaker.IsOpponent || OpponentSituations.Contains(situation.Name))
            .GroupBy(situation => (situation.Mood, situation.Take)))
        {
            // Opponents' situations are filtered before the grouping, so the file gets the name of
            // a situation that this speaker really has. If three situations share mood and take,
            // one is rendered and two become aliases.
            string first = prefix + same.First().Name;
            var sound = Mastering.FinishVoice(_voices.Value.Say(speaker, same.First()), VoiceReverb);
            // One channel is only allowed below the quality at which Vorbis.Encode throws, 0.2.
            // That also limits EffectQuality, which the title calls use with one channel.
            AddFile(bench, first, Vorbis.Encode(sound, VoiceQuality, 1));
            foreach (var other in same.Skip(1))
            {
                bench.AddAlias(prefix + other.Name, first);
            }
        }
    }

    private void MakeTitleCalls(Workbench bench)
    {
        var mood = _voices.Value.Moods.First(mood => mood.Name == "win");
        var titleCalls = new List<string>();
        // The order is that of the speakers, not of TitleCallers, and a caller without a speaker
        // is left out silently. The JSON below lists just the addresses that were added.
        foreach (var speaker in _voices.Value.Speakers.Where(speaker => TitleCallers.Contains(speaker.Name)))
        {
            titleCalls.Add("title_call_" + CharacterJobs.ResourceName(speaker.Name));
            var call = Mastering.FinishVoice(_voices.Value.Say(speaker, mood, take: 3), VoiceReverb * 2);
            AddFile(bench, titleCalls[^1], Vorbis.Encode(call, EffectQuality, 1));
        }

        bench.AddJson("TitleCallSettings", "data", new { titleCalls });
    }

    private static void AddFile(Workbench bench, string address, byte[] ogg) => bench.AddFile(address, "sound", address + ".ogg", ogg);
}
