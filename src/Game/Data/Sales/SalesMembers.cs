namespace Quillfen.Game.Sales;

/// <summary>The heroes and sidekicks of one sales job.</summary>
public sealed class SalesMembers(IEnumerable<int> heroIds, IEnumerable<int> sidekickIds)
{
    public List<int> HeroIds { get; } = [.. heroIds];

    public List<int> SidekickIds { get; } = [.. sidekickIds];
}
