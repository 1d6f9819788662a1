namespace Quillfen.Game.Data;

/// <summary>The equipment skills learned for a hero, for all ranks of its card.</summary>
public class UserEquipableSkills(List<int> skillIds) : UserData<int, UserEquipableSkills>
{
    private List<SkillMaster?>? _equipableSkills;

    public List<int> SkillIds { get; } = skillIds;

    /// <summary>Null stands for a skill that was taken out of the game.</summary>
    public IReadOnlyList<SkillMaster?> EquipableSkills =>
        _equipableSkills ??= SkillIds.FindRows(id => SkillMaster.Find(id) ?? MissingData.Report<SkillMaster>(id));

    /// <summary>The skills of a stock; null when none was learned.</summary>
    public static new IReadOnlyList<SkillMaster?>? Find(int stockId) =>
        Datas.GetValueOrDefault(stockId)?.EquipableSkills;

    public static IReadOnlyList<SkillMaster?>? Find(UserHeroCard hero) => Find(hero.StockId);

    public static new void Load(string json) => Reload(json, true);

    /// <summary>Merges a JSON object of stock id to skill ids into the table, or replaces it.</summary>
    public static new void Reload(string json, bool reload)
    {
        var lists = DataJson.Read<Dictionary<int, List<int>>>(json);
        if (reload)
        {
            Datas = [];
        }

        foreach (var (stockId, skillIds) in lists)
        {
            Datas[stockId] = new UserEquipableSkills(skillIds);
        }
    }

    /// <summary>Not supported: the record doesn't store its stock id.</summary>
    public override int GetKey() => throw new NotSupportedException();
}
