namespace Quillfen.Game.Sales;

/// <summary>Who goes on a job together.</summary>
public sealed class SalesMembers(IEnumerable<int> heroIds, IEnumerable<int> sidekickIds)
{
    public List<int> HeroIds { get; } = [.. heroIds];

    public List<int> SidekickIds { get; } = [.. sidekickIds];
}
