namespace Quillfen.Game.Data;

/// <summary>Links two equivalent quests: clearing one counts as clearing the other.</summary>
public sealed class QuestIdentificationMaster : MasterData<int, QuestIdentificationMaster>
{
    private static readonly TableView<int, QuestIdentificationMaster, ILookup<int, int>> ByBase = new(
        GetAllDatas, links => links.ToLookup(link => link.BaseQuestId, link => link.IdentificationQuestId));

    private static readonly TableView<int, QuestIdentificationMaster, ILookup<int, int>> ByIdentification = new(
        GetAllDatas, links => links.ToLookup(link => link.IdentificationQuestId, link => link.BaseQuestId));

    static QuestIdentificationMaster() => MasterDataFileName = "QuestIdentificationMaster";

    [JsonProperty("baseQuestId")] public int BaseQuestId { get; set; }
    [JsonProperty("identificationQuestId")] public int IdentificationQuestId { get; set; }

    /// <summary>The quests linked with this one in either direction, each once, without this one itself.</summary>
    public static new List<int> Find(int questId) =>
        [.. ByBase.Value[questId].Union(ByIdentification.Value[questId])];

    public override int GetKey() => throw new NotSupportedException();
}
