using Newtonsoft.Json.Linq;
using Quillfen.Game.Character;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>
/// Knows the numbers behind the names that sources use for each other: "item:coin", "hero:ID" (the card in which the
/// hero joins), "sidekick:ID", "stock:ID", "skill:NAME".
/// </summary>
public sealed class References(Problems problems)
{
    // The kinds of a reward. What is neither a card nor an item has no object, but seal experience names its hero.
    private static readonly Dictionary<string, ResourceObjectType> RewardTypes = new()
    {
        ["hero"] = ResourceObjectType.HeroCard,
        ["sidekick"] = ResourceObjectType.SidekickCard,
        ["item"] = ResourceObjectType.Item,
        ["stamina"] = ResourceObjectType.Stamina,
        ["playerExp"] = ResourceObjectType.PlayerExp,
        ["cardExp"] = ResourceObjectType.CardExp,
        ["relationExp"] = ResourceObjectType.RelationExp,
        ["weaponExp"] = ResourceObjectType.ParallelWeaponProficiency,
        ["sealExp"] = ResourceObjectType.SealExp,
    };

    private readonly Dictionary<string, int> _numbers = [];

    public void Know(string kind, string name, int number) => _numbers[kind + ":" + name] = number;

    /// <summary>All names of a kind by their numbers.</summary>
    public IEnumerable<string> Names(string kind) =>
        _numbers.Where(one => one.Key.StartsWith(kind + ":", StringComparison.Ordinal))
        .OrderBy(one => one.Value).Select(one => one.Key[(kind.Length + 1)..]);

    /// <summary>The number of a name, which is asked for with its kind.</summary>
    public int Number(string kind, string name, SourcePlace at)
    {
        if (_numbers.TryGetValue(kind + ":" + name, out var number))
        {
            return number;
        }

        problems.Add(at, $"there is no {kind} \"{name}\"");
        return 0;
    }

    /// <summary>A copy in which names are numbers and short rewards are written out. Its parts keep their places.</summary>
    public JToken Resolve(JToken written)
    {
        var copy = written.DeepClone();
        foreach (var part in copy.SelfAndDescendants().ToList())
        {
            if (part is JProperty { Name: "rewards" or "drops", Value: JObject rewards } member)
            {
                member.Value = Rewards(rewards);
            }
            else if (part is JValue { Type: JTokenType.String } text && Named((string)text!, text) is { } number)
            {
                text.Value = number;
            }
        }

        return copy;
    }

    /// <summary>
    /// {"coin": 500, "hero:kikudama-senko": 1, "cardExp": {"value": 10, "bonus": 150}} as rewards. Without a kind
    /// a name is an item.
    /// </summary>
    public JArray Rewards(JObject written) => [.. written.Properties().Select(Reward)];

    /// <summary>{"coin": 500} as the costs of growing; "{element}" in a name stands for the hero's element.</summary>
    public JArray Costs(JObject written, Element element) =>
        [.. written.Properties().Select(cost => new JObject
    {
        ["itemId"] = Number("item", cost.Name.Replace("{element}", $"{element}".ToLowerInvariant()), cost),
        ["value"] = cost.Value.DeepClone(),
    })];

    private JObject Reward(JProperty one)
    {
        var (kind, name) = Split(one.Name);
        if (name is null && !RewardTypes.ContainsKey(kind))
        {
            (kind, name) = ("item", kind);
        }

        var reward = new JObject
        {
            ["rewardType"] = (int)RewardTypes.GetValueOrDefault(kind),
            ["objectId"] = name is null ? 0 : Number(kind == "sealExp" ? "hero" : kind, name, one),
            ["objectValue"] = 1,
        };
        if (one.Value is JObject more)
        {
            foreach (var part in more.Properties())
            {
                reward[part.Name == "value" ? "objectValue" : part.Name] = part.Value.DeepClone();
            }
        }
        else
        {
            reward["objectValue"] = one.Value.DeepClone();
        }

        return reward;
    }

    private int? Named(string text, SourcePlace at)
    {
        var (kind, name) = Split(text);
        return name is not null && (RewardTypes.ContainsKey(kind) || kind is "stock" or "skill")
            ? Number(kind, name, at) : null;
    }

    private static (string Kind, string? Name) Split(string text) =>
        text.IndexOf(':') is > 0 and var colon ? (text[..colon], text[(colon + 1)..]) : (text, null);
}
