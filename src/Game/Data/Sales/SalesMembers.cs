/*
 * Separates a job's members into hero ids and sidekick ids. The constructor for SalesMember
 * entries drops each 0, which marks the other kind; both lists are copies.
 */
namespace Quillfen.Game.Sales;

/// <summary>The heroes and sidekicks of one sales job.</summary>
public sealed class SalesMembers(IEnumerable<int> heroIds, IEnumerable<int> sidekickIds)
{
    public SalesMembers(IReadOnlyList<SalesMember> members)
        : this(
            members.Select(member => member.HeroCardId).Where(id => id != 0),
            members.Select(member => member.SidekickCardId).Where(id => id != 0))
    {
    }

    public List<int> HeroIds { get; } = [.. heroIds];

    public List<int> SidekickIds { get; } = [.. sidekickIds];
}
