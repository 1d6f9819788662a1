/*
 * Walks all nodes below a root and yields a message for each required member that has no entry. It
 * runs lazily, so nothing is checked until the caller enumerates the result.
 */
using System.Reflection;

namespace Quillfen.Engine;

/// <summary>Looks for fields that a template should fill and does not.</summary>
internal sealed class TemplateCheck
{
    public IEnumerable<string> Check(TemplateNode root)
    {
        foreach (var node in root.All())
        {
            for (var i = 0; i < node.Components.Count; i++)
            {
                foreach (var member in TemplateMembers.Filled(node.Components[i]))
                {
                    if (!TemplateMembers.IsOptional(member) && !IsFilled(node, i, member))
                    {
                        yield return $"{node.File}({node.Line}): {node.Components[i].Name}.{member.Name} is not filled";
                    }
                }
            }
        }
    }

    /// <summary>
    /// The component index is compared too, since a node may hold two components of one class. An
    /// entry is enough; what it resolves to is not examined.
    /// </summary>
    private static bool IsFilled(TemplateNode node, int component, MemberInfo member) =>
        node.Values.Exists(value => value.Component == component && value.Member == member)
        || node.Companions.Exists(companion => companion.Component == component && companion.Member == member)
        || node.References.Exists(reference => reference.Component == component && reference.Member == member);
}
