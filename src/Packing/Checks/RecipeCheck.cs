/*
 * Compares the words in character recipes, poses, movements and bodies with the drawings and names
 * that exist under characters/parts. Run first reads the files into their types, which reports
 * what doesn't fit, and then hands the raw tokens to CheckWords for values and CheckKeys for
 * member names. Drawn builds the allowed words from file names and NamesIn from the top-level
 * members of a file, so a new drawing is known without a change here. At the end the character ids
 * are compared with the speakers in voices.txt.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Checks;

/// <summary>Finds what the recipes of characters ask for and nobody has drawn.</summary>
internal sealed class RecipeCheck(Sources sources, Problems problems)
{
    private const string Parts = "characters/parts";

    public void Run()
    {
        var recipes = sources.ReadAll<FigureRecipe>("characters/recipes", "*.json", problems);
        var poses = sources.ReadAll<Dictionary<string, Pose>>(Parts, "poses.json", problems);
        var movements = sources.ReadAll<Dictionary<string, MotionText>>(Parts + "/motions", "*.json", problems);
        // The reading is the whole check here: the result is dropped, as no later step looks up an
        // expression.
        sources.ReadAll<Dictionary<string, Expression>>(Parts, "expressions.json", problems);
        var bodies = sources.ReadAll<Body>(Parts + "/body", "*.json", problems);

        // A skin is written with its folder, so the drawing body/tall.svg is known as "body/tall",
        // while a recipe's "body" below is the bare name of a JSON file.
        CheckWords(bodies, new() { ["skin"] = [.. Drawn("body").Select(part => "body/" + part)] });
        CheckWords(poses, new() { ["handN"] = Drawn("hand"), ["handF"] = Drawn("hand") });
        CheckWords(movements, new() { ["like"] = NamesIn(movements) });
        CheckWords(recipes, new()
        {
            ["companion"] = Drawn("companion"),
            ["opponent"] = Drawn("opponent"),
            ["moves"] = Drawn("motions", "*.json"),
            ["body"] = Drawn("body", "*.json"),
            ["head"] = Drawn("head"),
            ["eyes"] = Drawn("eyes"),
            ["brows"] = Drawn("brows"),
            ["mouth"] = Drawn("mouth"),
            ["marks"] = Drawn("mark"),
            ["hair"] = Drawn("hair"),
            ["wear"] = Drawn("wear"),
            ["extraHat"] = Drawn("wear"),
            ["hold"] = Drawn("hold"),
            ["pose"] = NamesIn(poses),
            ["scene"] = NamesIn(poses),
        });
        CheckKeys(recipes, "hold", ["near", "far"]);
        CheckKeys(recipes, "colours", Palette.Slots);
        foreach (var colour in recipes.SelectMany(recipe => recipe.SelectTokens("$..colours.*")).Where(one => !Palette.Knows($"{one}")))
        {
            problems.Need(colour, $"{colour}", ["#c8433a (or another colour)", .. Palette.Slots]);
        }

        CheckVoices();
    }

    /// <summary>Behind a part stand the colours that it exchanges: "trousers:main=second".</summary>
    /// <param name="known">What can stand under a key.</param>
    private void CheckWords(List<JToken> files, Dictionary<string, List<string>> known)
    {
        // Inside "colours" a member such as "hair" names a colour and not a drawing, so members
        // whose enclosing object belongs to "colours" are passed over.
        foreach (var member in files.SelectMany(file => file.SelfAndDescendants()).OfType<JProperty>()
            .Where(member => known.ContainsKey(member.Name) && member.Parent!.Parent is not JProperty { Name: "colours" }))
        {
            foreach (var value in member.Value.SelfAndDescendants().OfType<JValue>().Where(value => value.Value is string))
            {
                // "trousers:main=second" splits into trousers, main and second: the first must be
                // known under the member's name, the other two must be palette slots. A comma
                // starts another exchange, so words after it are slots too.
                foreach (var (index, word) in $"{value}".Split(':', '=', ',').Index())
                {
                    problems.Need(value, word, index == 0 ? known[member.Name] : Palette.Slots);
                }
            }
        }
    }

    private void CheckKeys(List<JToken> files, string list, IEnumerable<string> known)
    {
        foreach (var member in files.SelectMany(file => file.SelectTokens("$.." + list)).SelectMany(one => one.Children<JProperty>()))
        {
            problems.Need(member, member.Name, known);
        }
    }

    private void CheckVoices()
    {
        var speakers = new Sounds.Voices(sources.In("sounds", "voices.txt")).Speakers.Select(speaker => speaker.Name);
        // Except also removes duplicates, so an id without a voice is reported once; "default" may
        // stay mute.
        foreach (string mute in new Kit(sources).Ids.Except(speakers).Where(id => id != "default"))
        {
            problems.AddSlip(new SourcePlace("content/sounds/voices.txt", 1), $"there is no voice for {mute}");
        }
    }

    private List<string> Drawn(string folder, string pattern = "*.svg") =>
        [.. sources.Files($"{Parts}/{folder}", pattern).Select(file => Path.GetFileNameWithoutExtension(file))];

    private static List<string> NamesIn(List<JToken> files) => [.. files.SelectMany(file => file.Children<JProperty>()).Select(one => one.Name)];
}
