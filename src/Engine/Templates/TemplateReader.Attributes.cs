/*
 * Fills a node from its element's attributes. ReadCommon goes first, because the classes it adds
 * bring components whose members SetValue then looks up. SetValue stores a converted value or,
 * where the member's type can't be read from text, the ids that the text lists along with the
 * scope to resolve them in.
 */
using System.Xml.Linq;

namespace Quillfen.Engine;

// The attributes of an element: those that every element has, and the members of its components.
internal sealed partial class TemplateReader
{
    /// <summary>
    /// ReadNode keeps these names from SetValue, so a component's member called "tag" is reached
    /// only with its owner in front, as in "Label.tag".
    /// </summary>
    private static readonly string[] Common = ["id", "class", "tag", "hidden", "when", "share", "slot"];

    private void ReadCommon(TemplateNode node, Dictionary<string, string> attributes, NameScope scope)
    {
        // A node made from a piece already has the tag and visibility of the piece's root; a
        // missing attribute keeps them.
        node.Tag = attributes.GetValueOrDefault("tag", node.Tag);
        node.IsHidden = attributes.TryGetValue("hidden", out var hidden) ? TemplateValues.Truth(hidden) : node.IsHidden;
        foreach (var name in attributes.GetValueOrDefault("class", "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            node.Add(ComponentClasses.Find(name) ?? throw new FormatException($"there is no class '{name}'"), scope);
        }

        if (attributes.TryGetValue("share", out var share))
        {
            node.Add<LayoutItem>(nameof(LayoutItem.Share), TemplateValues.Number(share));
        }

        if (attributes.TryGetValue("id", out var id) && id.Length > 0)
        {
            node.Id = id;
            if (!scope.TryAdd(id, node))
            {
                throw new FormatException($"the id '{id}' stands twice");
            }
        }
    }

    private void SetValue(XElement element, TemplateNode node, string attribute, string text, NameScope scope)
    {
        // "Label.color" gives the owner "Label" and the member "color". Without exactly one dot,
        // the whole attribute is the member's name and any component may own it.
        var (owner, name) = attribute.Split('.') is [var first, var second] ? (first, second) : (null, attribute);
        // The first component with such a member gets the value, so the order of the components
        // decides between equal names. The index stays valid when a derived class replaces its
        // base, as it takes the same slot.
        for (var i = 0; i < node.Components.Count; i++)
        {
            var type = node.Components[i];
            if ((owner is null || IsCalled(type, owner)) && TemplateMembers.Find(type, name) is { } member)
            {
                var wanted = TemplateMembers.TypeOf(member);
                if (TemplateValues.CanRead(wanted))
                {
                    TemplateMembers.CheckStyle(member, text);
                    var value = TemplateValues.Read(wanted, text);
                    CheckAssets(value);
                    node.Values.Add((i, member, value));
                }
                else
                {
                    node.Wishes.Add((i, member, text.Split(' ', StringSplitOptions.RemoveEmptyEntries), scope));
                }

                return;
            }
        }

        throw Fault(element, $"<{element.Name.LocalName}> has no '{attribute}'");
    }

    private void CheckAssets(object? value)
    {
        // A single reference and a list of them are checked alike; any other value gives an empty
        // list and passes.
        var named = value as IEnumerable<AssetReference> ?? (value is AssetReference one ? [one] : []);
        if (hasAsset is not null && named.FirstOrDefault(asset => asset.IsValid && !hasAsset(asset.Address)) is { } missing)
        {
            throw new KeyNotFoundException($"there is no {missing}");
        }
    }

    /// <summary>A class also answers to the name of the base that it has replaced.</summary>
    private static bool IsCalled(Type? type, string name) => type is not null && (type.Name == name || IsCalled(type.BaseType, name));
}
