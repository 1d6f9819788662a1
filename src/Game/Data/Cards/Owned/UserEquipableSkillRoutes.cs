namespace Quillfen.Game.Data;

public enum EquipmentSkillLearnType
{
    Sidekick = 0,
    Item = 1,
}

/// <summary>How each equipment skill of a hero was learned.</summary>
public class UserEquipableSkillRoutes(List<EquipableSkillRoutesInformation> routes)
    : UserData<int, UserEquipableSkillRoutes>
{
    private List<SkillMaster?>? _equipableSkills;

    public List<EquipableSkillRoutesInformation> EquipmentSkillRoutes { get; } = routes;

    public IReadOnlyList<SkillMaster?> EquipableSkills =>
        _equipableSkills ??= EquipmentSkillRoutes.Select(route => route.SkillId).FindRows(SkillMaster.Find);

    /// <summary>The skills of a stock; null when none was learned.</summary>
    public static new IReadOnlyList<SkillMaster?>? Find(int stockId) =>
        Datas.GetValueOrDefault(stockId)?.EquipableSkills;

    /// <summary>The skills of a stock that were learned in one way; null when none was learned at all.</summary>
    public static List<SkillMaster?>? Find(int stockId, EquipmentSkillLearnType learnType) =>
        Datas.GetValueOrDefault(stockId)?.EquipmentSkillRoutes
            .Where(route => route.LearnType == learnType)
            .Select(route => route.SkillId)
            .FindRows(SkillMaster.Find);

    public static new void Load(string json) => Reload(json, true);

    /// <summary>Merges a JSON object of stock id to routes into the table, or replaces it.</summary>
    public static new void Reload(string json, bool reload)
    {
        var lists = DataJson.Read<Dictionary<int, List<EquipableSkillRoutesInformation>>>(json);
        if (reload)
        {
            Datas = [];
        }

        foreach (var (stockId, routes) in lists)
        {
            Datas[stockId] = new UserEquipableSkillRoutes(routes);
        }
    }

    /// <summary>Not supported: the record doesn't store its stock id.</summary>
    public override int GetKey() => throw new NotSupportedException();
}
