namespace Quillfen.Game.Data;

/// <summary>One entry of a card's skill tree.</summary>
public class SkillUpgradeMaster : MasterData<int, SkillUpgradeMaster>
{
    static SkillUpgradeMaster() => MasterDataFileName = "SkillUpgradeMaster";

    [JsonProperty("skillEntryId")]
    public int SkillEntryId { get; set; }

    [JsonProperty("skillId")]
    public int SkillId { get; set; }

    [JsonProperty("description")]
    public string Description { get; set; } = "";

    [JsonProperty("iconAddress")]
    public string IconAddress { get; set; } = "";

    /// <summary>The entries that must be achieved directly before this one.</summary>
    [JsonProperty("conditionIds")]
    public List<int>? ConditionIds { get; set; }

    [JsonProperty("nextEntryIds")]
    public List<int>? NextEntryIds { get; set; }

    public override int GetKey() => SkillEntryId;

    public static List<SkillUpgradeMaster> FindBySkillId(int skillId) =>
        [.. Datas.Values.Where(entry => entry.SkillId == skillId)];

    /// <summary>Every entry that must be achieved before this one, in ascending order; null without a list.</summary>
    public List<int>? GetAllConditionEntryIds() => FollowLinks(entry => entry.ConditionIds);

    /// <summary>Every entry that can follow this one, in ascending order; null without a list.</summary>
    public List<int>? GetAllNextEntryIds() => FollowLinks(entry => entry.NextEntryIds);

    public bool CanAchieve(IEnumerable<int> conditionIds) =>
        conditionIds.All(id => ConditionIds?.Contains(id) == true);

    private List<int>? FollowLinks(Func<SkillUpgradeMaster, List<int>?> getLinks)
    {
        if (getLinks(this) is not { } links)
        {
            return null;
        }

        var found = new SortedSet<int>(links);
        var open = new Queue<int>(found);
        while (open.TryDequeue(out var id))
        {
            foreach (var next in (Find(id) is { } entry ? getLinks(entry) : null) ?? [])
            {
                if (found.Add(next))
                {
                    open.Enqueue(next);
                }
            }
        }

        return [.. found];
    }
}
