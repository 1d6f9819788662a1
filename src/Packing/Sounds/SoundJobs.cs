using Quillfen.Packing.Characters;
using Quillfen.Packing.Jobs;

namespace Quillfen.Packing.Sounds;

/// <summary>
/// Music as "bgm_NAME_intro" and "bgm_NAME_loop", effects as "se_NAME", and what everybody says as
/// "voice_WHO_SITUATION".
/// </summary>
public sealed class SoundJobs(Sources sources, CodeDigest code)
{
    // Quality of the encoder: music is listened to, voices are short and many.
    private const float MusicQuality = 0.15f, EffectQuality = 0.1f, VoiceQuality = -0.05f;
    private const double VoiceRoom = 0.1;

    /// <summary>What opponents say.</summary>
    private static readonly HashSet<string> Fight =
        ["battleStart", "action", "attack", "skillA", "skillB", "smallDamage", "bigDamage", "special", "lose"];

    /// <summary>Who calls the title, one of them each time. Ships with the program.</summary>
    private static readonly string[] TitleCallers =
        ["hisaka-honori", "kikudama-senko", "akehashi-rento", "honami-toto", "nekoya-daikon", "sumie-fudeka"];

    private readonly Lazy<Orchestra> _orchestra = new(() => new Orchestra(sources.In("sounds", "instruments.txt")));
    private readonly Lazy<Voices> _voices = new(() => new Voices(sources.In("sounds", "voices.txt")));

    private string Instruments => sources.In("sounds", "instruments.txt");
    private string Speech => sources.In("sounds", "voices.txt");

    public IEnumerable<Job> All()
    {
        string digest = code.Of("Packing/Sounds");
        foreach (string file in sources.Files("sounds/music", "*.txt"))
        {
            string name = Path.GetFileNameWithoutExtension(file).Replace('-', '_');
            yield return new(
                $"music-{name}", name == "title" ? "builtin" : $"music-{name}", bench => Music(bench, file, name))
            {
                Inputs = [file, Instruments],
                Code = digest,
                Cost = 100,
            };
        }

        yield return new("effects", "builtin", Effects)
        {
            Inputs = [sources.In("sounds", "effects.txt"), Instruments, Speech],
            Code = digest,
            Cost = 90,
        };
        yield return new("title-calls", "builtin", TitleCalls) { Inputs = [Speech], Code = digest, Cost = 5 };
        foreach (var who in _voices.Value.Speakers)
        {
            yield return new($"voice-{who.Name}", $"character-{who.Name}", bench => Voice(bench, who))
            {
                Inputs = [Speech],
                Code = digest,
                Cost = 8,
            };
        }
    }

    private void Music(Workbench bench, string file, string name)
    {
        var (sound, from, to) = new Band(_orchestra.Value).Render(Score.Read(file));
        Sound intro = sound.Cut(0, from), loop = sound.Cut(from, to);
        Ogg(bench, $"bgm_{name}_intro", Vorbis.Encode(intro, MusicQuality));
        Ogg(bench, $"bgm_{name}_loop", Vorbis.Encode(loop, MusicQuality, before: loop));
    }

    private void Effects(Workbench bench)
    {
        var effects = Effect.Read(sources.In("sounds", "effects.txt"));
        var sounds = effects.AsParallel().AsOrdered()
            .Select(e => Vorbis.Encode(e.Play(_orchestra.Value, _voices.Value), EffectQuality)).ToList();
        foreach (var (effect, sound) in effects.Zip(sounds))
        {
            Ogg(bench, "se_" + effect.Name, sound);
        }
    }

    private void Voice(Workbench bench, Speaker who)
    {
        string name = CharacterJobs.ResourceName(who.Name);
        // Situations that ask for the same take share a file.
        foreach (var same in _voices.Value.Occasions.Where(o => !who.Against || Fight.Contains(o.Name))
            .GroupBy(o => (o.Mood, o.Take)))
        {
            string first = $"voice_{name}_{same.First().Name}";
            var sound = Studio.Finish(_voices.Value.Say(who, same.First()), VoiceRoom, isVoice: true);
            Ogg(bench, first, Vorbis.Encode(sound, VoiceQuality, 1));
            foreach (var other in same.Skip(1))
            {
                bench.Alias($"voice_{name}_{other.Name}", first);
            }
        }
    }

    private void TitleCalls(Workbench bench)
    {
        var mood = _voices.Value.Moods.First(m => m.Name == "win");
        var titleCalls = new List<string>();
        foreach (var who in _voices.Value.Speakers.Where(s => TitleCallers.Contains(s.Name)))
        {
            titleCalls.Add("title_call_" + CharacterJobs.ResourceName(who.Name));
            var call = Studio.Finish(_voices.Value.Say(who, mood, 2), VoiceRoom * 2, isVoice: true);
            Ogg(bench, titleCalls[^1], Vorbis.Encode(call, EffectQuality, 1));
        }

        bench.Json("TitleCallSettings", "data", new { titleCalls });
    }

    private static void Ogg(Workbench bench, string address, byte[] content) =>
        bench.File(address, "sound", address + ".ogg", content);
}
