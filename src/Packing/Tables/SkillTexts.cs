/*
 * Builds the Japanese description of a skill from its effect entries and the phrases in Words.
 * Tell opens with the skill's timing, turns each entry, or each group of entries sharing a pick,
 * into a sentence through Sentence or Choice, and joins them. Sentence chooses a template for each
 * class of an entry, Fill and Say replace its {gaps}, and Limited adds turns, stacking and chance.
 * The subject named last is passed by reference from entry to entry, so entries must be told in
 * their order.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Character;

namespace Quillfen.Packing.Tables;

/// <summary>Generates a skill's description from its effects, so that the numbers are always right.</summary>
internal sealed partial class SkillTexts(Words words, IReadOnlyDictionary<string, StatusRecipe> statuses,
    Problems problems)
{
    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Gap { get; }

    /// <summary>
    /// Matches only at the very start, and captures the particle because Again decides by it what
    /// replaces the name.
    /// </summary>
    [GeneratedRegex(@"^\{to\}(の|に|が|は|を)")]
    private static partial Regex Subject { get; }

    public string Tell(SkillRecipe skill, IEnumerable<EffectEntry> entries)
    {
        var text = new StringBuilder();
        // A timing without a phrase gives null, and the description then starts directly with the
        // first effect.
        if (words.Timings.GetValueOrDefault(skill.On) is { } moment)
        {
            text.Append(moment).Append('、');
        }

        Target? subject = null;
        var sentences = new List<string>();
        // Boxed picks compare by value, so equal picks fall into one group at the place of the
        // first; an entry without a pick is its own key. Picks 0, 1, 1, 0 give three sentences.
        foreach (var choice in entries.GroupBy(entry => entry.Pick > 0 ? (object)entry.Pick : entry))
        {
            if (choice.First().Pick > 0)
            {
                sentences.Add(Choice(choice));
            }
            else
            {
                // Handwritten text wins over the generated sentence and leaves the subject as it
                // was.
                sentences.Add(choice.First().Text ?? Sentence(choice.First(), ref subject));
            }
        }

        // Empty sentences are dropped, since each would leave a doubled comma.
        return text.AppendJoin('、', sentences.Where(sentence => sentence != "")).Append('。').ToString();
    }

    /// <summary>Effects of which chance picks one.</summary>
    private string Choice(IEnumerable<EffectEntry> entries)
    {
        var text = new StringBuilder();
        foreach (var entry in entries)
        {
            // Each alternative starts without a subject, because it must be understood alone,
            // whichever one chance picks.
            Target? subject = null;
            text.Append('「').Append(entry.Text ?? Sentence(entry, ref subject)).Append('」');
        }

        return text.Append("のどれかひとつ").ToString();
    }

    /// <summary>What the entry does. Someone who was just named isn't named again.</summary>
    private string Sentence(EffectEntry entry, ref Target? subject)
    {
        var text = new StringBuilder();
        var conditions = string.Concat(Conditions(entry).Select(one => one + "、"));
        // Conditions lead the sentence unless a template places them itself with {if}; otherwise
        // they would be told twice.
        if (entry.Classes.All(one => one.Words?.Says.ToString().Contains("{if}") != true))
        {
            text.Append(conditions);
        }

        // Text here means that a condition stands in front. The target is then named anew, even if
        // the last sentence had the same one.
        if (text.Length > 0)
        {
            subject = null;
        }

        foreach (var one in entry.Classes)
        {
            if (one.Words is null)
            {
                continue;
            }

            // An effect with turns prefers its Lasting phrase. Where two phrases are written, the
            // value decides: with pivot 1, 1.2 takes the first, and 1 or 0.8 the second.
            var template = (string?)one.Words
                .Choose(entry.Turns > 0 ? one.Words.Lasting ?? one.Words.Says : one.Words.Says, one.Value) ?? "";
            // For the same target as before, "{to}の…" loses its opening, while "{to}が…" becomes
            // "相手が…" for an enemy. This must precede Fill, which would already have put the name
            // in.
            if (Subject.IsMatch(template) && subject == entry.To)
            {
                template = Subject.Replace(template, named => Again(entry.To, named.Groups[1].Value));
            }
            else if (Subject.IsMatch(template))
            {
                subject = entry.To;
            }

            // Leading conditions end in a comma already, so only phrases that follow another
            // phrase need one.
            if (text.Length > 0 && text[^1] != '、')
            {
                text.Append('、');
            }

            text.Append(Fill(template, entry, one));
        }

        return Limited(text.ToString(), entry);
    }

    /// <summary>Names an enemy who does something again, since without a name it would be the skill's user.</summary>
    private static string Again(Target target, string part) =>
        $"{target}".Contains("Enemy") && part is "が" or "は" ? "相手" + part : "";

    /// <summary>With its time and its chance in brackets, where a sentence that ends in brackets takes them in.</summary>
    private string Limited(string sentence, EffectEntry entry)
    {
        var limits = new List<string>();
        if (entry.Turns > 0)
        {
            // Unit and stacking phrase come from the first class alone and speak for the whole
            // entry.
            limits.Add(string.Format(CultureInfo.InvariantCulture, entry.Classes[0].Words?.Unit ?? "", entry.Turns));
        }

        if (entry.Stacks)
        {
            limits.Add(Fill(entry.Classes[0].Words?.Stacked ?? "", entry, entry.Classes[0]));
        }

        if (entry.Chance < 100)
        {
            limits.Add($"成功率{Number(entry.Chance)}%");
        }

        // Limits join a bracket that closes the sentence: "A（B）" with 3 turns becomes "A（B、3ターン）",
        // while "A" becomes "A（3ターン）".
        return limits.Count == 0 ? sentence
            : $"{sentence.TrimEnd('）')}{(sentence.EndsWith('）') ? '、' : '（')}{string.Join("、", limits)}）";
    }

    /// <summary>
    /// Inserted text isn't searched for gaps again, so what Say returns must be complete.
    /// </summary>
    private string Fill(string template, EffectEntry entry, EffectEntry.Class one) =>
        Gap.Replace(template, gap => Say(gap.Groups[1].Value, entry, one));

    /// <summary>
    /// Names listed here have a meaning of their own; any other is looked up as a parameter of the
    /// effect. Amounts lose their sign: value 0.8 with pivot 1 makes {up} 0.2, and the template
    /// tells the direction.
    /// </summary>
    private string Say(string gap, EffectEntry entry, EffectEntry.Class one) => gap switch
    {
        "to" => words.Targets.GetValueOrDefault(entry.To, ""),
        "each" => words.Each.GetValueOrDefault(entry.To, ""),
        "kind" => StatusKinds[one.Parameter["isGoodStatus"] is { } isGood
            ? Convert.ToInt32((bool)isGood)
            : (int?)one.Parameter["statusTypeValue"] ?? 0],
        "up" => Number(Math.Abs(one.Value - one.Words!.Pivot)),
        "if" => string.Concat(Conditions(entry)),
        "skill" => words.Skills.ElementAtOrDefault((int)one.Value) ?? "",
        "much" => IsSet(one, "evaluationIsMax") == true ? "多い" : "少ない",
        "counting" => IsSet(one, "isBig") ?? true ? "弱い" : "強い",
        "side" => (bool?)one.Parameter["isTarget"] == true ? "敵" : "味方",
        "waiting" => Sides[(int?)one.Parameter["target"] ?? 0],
        "gain" => Number(one.Value / ElementExtension.StrongRate),
        "status" => entry.Status is { } id && statuses.TryGetValue(id, out var status) ? status.Name : "",
        _ => Parameter(gap, entry, one),
    };

    /// <summary>
    /// Null means that the key is absent, which lets each caller choose its own default. Upper and
    /// lower case don't matter.
    /// </summary>
    private static bool? IsSet(EffectEntry.Class one, string key) =>
        (bool?)one.Parameter.GetValue(key, StringComparison.OrdinalIgnoreCase);

    // A text's words say which way a number goes.
    private string Parameter(string key, EffectEntry entry, EffectEntry.Class one)
    {
        // A missing parameter is reported, both with the keys that the words declare and at the
        // entry, and leaves its gap empty.
        if (one.Parameter[key] is { } value)
        {
            return Number(Math.Abs((float)value));
        }

        problems.Need(one.Words!.At, key, one.Words.Keys);
        problems.Add(entry.At, $"the text of {one.Name} tells its \"{key}\", so write it");
        return "";
    }

    /// <summary>
    /// Each property of When, then of While, is one trigger; an absent list adds nothing.
    /// </summary>
    private IEnumerable<string> Conditions(EffectEntry entry) =>
        new[] { entry.When, entry.While }.OfType<JObject>().SelectMany(list => list.Properties())
            .Select(one => Condition(one.Name, one.Value, entry.To));

    private string Condition(string name, JToken written, Target target)
    {
        // A trigger is written either as a bare value or as an object with "value" and "status";
        // the bare form serves for both.
        var value = written is JObject parts ? parts["value"] : written;
        var status = written is JObject named ? named["status"] : written;
        return Gap.Replace(words.Triggers.GetValueOrDefault(name, ""), gap => gap.Groups[1].Value switch
        {
            "value" => Number((float)value!),
            "more" => Number((float)value! + 1),
            "status" => statuses.GetValueOrDefault((string?)status ?? "")?.Name ?? "",
            "receiver" => target == Target.Own ? "自分" : $"{target}".Contains("Team") ? "その味方" : "相手",
            "element" => ElementNames[(int)SourceJson.As<Element>(written["element"] ?? 0, problems)],
            _ => "",
        });
    }

    /// <summary>
    /// Indexed by the status type: 0, 1, 2. In Say, isGoodStatus maps false to 0 and true to 1.
    /// </summary>
    private static readonly string[] StatusKinds = ["弱体", "強化", "特殊な状態"];

    // Whom an effect counts; both sides need no name.
    private static readonly string[] Sides = ["敵", "味方", ""];

    /// <summary>
    /// The order must follow the numeric values of Element, which index it.
    /// </summary>
    private static readonly string[] ElementNames = ["無", "火", "水", "土", "光", "影"];

    /// <summary>
    /// At most two decimals, without trailing zeros: 12.50 gives "12.5" and 30 gives "30", whatever
    /// the machine's culture.
    /// </summary>
    private static string Number(float value) => value.ToString("0.##", CultureInfo.InvariantCulture);
}
