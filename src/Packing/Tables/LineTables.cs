using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Packing.Characters;

namespace Quillfen.Packing.Tables;

/// <summary>
/// Gives every character a line, a voice and a face for each kind of moment: its own line where it has one,
/// otherwise the one of its temper.
/// </summary>
internal sealed class LineTables(TableSet tables, TableSources sources, Problems problems)
{
    private sealed class KindRecipe : NumberedRecipe
    {
        /// <summary>The letter of the face, see the list of faces.</summary>
        public string Face { get; set; } = "";

        /// <summary>Said at home; from which rank on.</summary>
        public int Home { get; set; }

        /// <summary>What the button in the gallery says.</summary>
        public string Label { get; set; } = "";

        /// <summary>"hero" or "sidekick" when the other never says it.</summary>
        public ResourceCardType? Only { get; set; }

        /// <summary>The quest that must be cleared before the gallery plays it; 0 for none.</summary>
        public int After { get; set; }
    }

    private readonly List<KindRecipe> _kinds = sources.Numbered(sources.Recipes<KindRecipe>("tables/voices.json"));
    private readonly JObject _tempers = sources.Object("texts/lines/tempers.json");

    public void Add(CharacterRecipe character)
    {
        _kinds.ForEach(kind => problems.Need(kind.PlaceOf("face"), kind.Face, CharacterJobs.Faces.Select(face => $"{face.Letter}")));
        foreach (var line in new[] { character.Lines, _tempers[character.Temper] as JObject ?? [] }.SelectMany(lines => lines.Properties()))
        {
            problems.Need(line, line.Name, _kinds.Select(kind => kind.Id));
        }

        if (character.Stock == PlayerCharacter.CharacterId)
        {
            AddPlayer(character);
            return;
        }

        foreach (var kind in _kinds.Where(kind => kind.Only is null || kind.Only == character.Card))
        {
            if (Line(character, kind.Id) is { } line)
            {
                Add(character, kind, line);
            }
        }
    }

    private void Add(CharacterRecipe character, KindRecipe kind, string line)
    {
        var speaker = character.Stock == PlayerCharacter.CharacterId ? "player1" : character.Resource;
        var key = Key(speaker, kind.Id);
        tables.Text(key, line, character.At);
        tables.AddTo("SerifMaster", character.Stock, new JObject
        {
            ["resourceName"] = speaker,
            ["cardType"] = (int)character.Card,
            ["rarity"] = Math.Max(kind.Home, 1),
            ["voiceKind"] = kind.Number,
            ["faceType"] = character is HeroRecipe || kind.Face == "b" ? kind.Face : "a", // Sidekicks are calm or happy.
            ["serifKey"] = key,
            ["voiceFilename"] = "",
            ["isInHome"] = kind.Home > 0,
        }, character.At);
        tables.AddTo("VoiceMaster", character.Stock, new JObject
        {
            ["voiceKind"] = kind.Number,
            ["cardType"] = (int)character.Card,
            ["buttonLabel"] = kind.Label,
            ["rarity"] = 1,
            ["resourceName"] = speaker,
            ["voiceFilename"] = "",
            ["conditions"] = kind.After == 0 ? [] : new JArray(QuestCleared(kind.After)),
        }, character.At);
        tables.Needs($"voice_{speaker}_{kind.Id}", character.At);
    }

    private static JObject QuestCleared(int questId) => new() { ["class"] = "QuestClear", ["questId"] = questId, ["isCheckClear"] = true };

    /// <summary>
    /// The player chose one of several voices, each with a temper of its own. The rows serve them all: the game finds
    /// the line by the chosen voice.
    /// </summary>
    private void AddPlayer(CharacterRecipe player)
    {
        var voices = sources.Whole<ProfileRecipe>("tables/profile.json").PlayerVoices;
        foreach (var (voice, index) in voices.Properties().Select((voice, index) => (voice, index)))
        {
            foreach (var kind in _kinds.Where(kind => kind.Only != ResourceCardType.Hero))
            {
                if (Line(player, kind.Id, voice.Name) is { } line)
                {
                    if (index == 0)
                    {
                        Add(player, kind, line);
                    }
                    else
                    {
                        tables.Text(Key("player" + (index + 1), kind.Id), line, player.At);
                    }
                }
            }
        }
    }

    private static string Key(string resource, string kind) => $"SERIF_{resource}_{kind}".ToUpperInvariant();

    /// <summary>What a character says at a moment.</summary>
    public string? Line(CharacterRecipe character, string kind) => Line(character, kind, character.Temper);

    private string? Line(CharacterRecipe character, string kind, string temper)
    {
        if ((string?)character.Lines[kind] is { } own)
        {
            return own;
        }

        var common = (string?)_tempers[temper]?[kind];
        if (common is null)
        {
            problems.Add(character.PlaceOf("temper"), _tempers.ContainsKey(temper)
                ? $"no line for {kind}, neither here nor for the temper \"{temper}\""
                : $"there is no temper \"{temper}\", only {string.Join(", ", _tempers.Properties().Select(one => one.Name))}");
        }

        return common;
    }
}
