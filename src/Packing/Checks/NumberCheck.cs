using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Checks;

/// <summary>Finds numbers that no row has. What a member is called tells whose number it is.</summary>
internal sealed class NumberCheck(Problems problems)
{
    private readonly Dictionary<string, (string Rows, HashSet<string> Numbers)> _known = [];

    /// <param name="rows">What one of the rows is called in a message.</param>
    /// <param name="members">The members that name them, with spaces between.</param>
    public void Know(string rows, string members, IEnumerable<string> numbers)
    {
        var known = (rows, numbers.Append("0").Append("").ToHashSet());
        Array.ForEach(members.Split(' '), member => _known[member] = known);
    }

    public void Know(string rows, string members, JToken table) =>
        Know(rows, members, ((JObject)table).Properties().Select(row => row.Name));

    /// <summary>A member names one row, a list of them, or several that it says more about.</summary>
    public void Run(IEnumerable<JProperty> members)
    {
        foreach (var member in members.Where(member => _known.ContainsKey(member.Name)))
        {
            var (rows, numbers) = _known[member.Name];
            foreach (var named in member.Value is JValue one ? (IEnumerable<JToken>)[one] : member.Value.Children())
            {
                string number = named is JProperty row ? row.Name : $"{named}";
                if (!numbers.Contains(number))
                {
                    problems.Add(named, $"there is no {rows} {number}");
                }
            }
        }
    }
}
