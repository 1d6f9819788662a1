namespace Quillfen.Game.Framework;

/// <summary>Statuses whose hints are never shown.</summary>
public sealed class NotDisplayStatusList
{
    public List<int> NotDisplayStatusIds { get; set; } = [];
}
