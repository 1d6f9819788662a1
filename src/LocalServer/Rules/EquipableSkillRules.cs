namespace Quillfen.LocalServer.Rules;

/// <summary>The equipable skills that a character has learned, shared by all its ranks.</summary>
public sealed class EquipableSkillRules(PlayerGame game)
{
    /// <summary>The grade of its skill that a sidekick teaches at a relation level; 0 for none.</summary>
    public static int FindTaughtSkill(UserSidekickCard sidekick, int relation) => sidekick.Master?.GetTaughtSkill(relation)?.SkillId ?? 0;

    public void Learn(int stockId, int skillId, EquipmentSkillLearnType type) => Save(stockId, Find(stockId), skillId, type);

    /// <summary>Replaces the sidekick's earlier skill with the one for the new relation level.</summary>
    public void Teach(UserSidekickCard sidekick, int stockId, int relation)
    {
        var (skillId, known) = (FindTaughtSkill(sidekick, relation), Find(stockId));
        if (skillId == 0 || known.Exists(route => route.SkillId == skillId))
        {
            return;
        }

        var skillIds = sidekick.Master!.EquipmentSkillIds!;
        foreach (var old in known.FindAll(route => skillIds.Contains(route.SkillId)))
        {
            new CardReferences(game).ReplaceSkill(stockId, old.SkillId, skillId);
        }

        Save(stockId, known.Where(route => !skillIds.Contains(route.SkillId)), skillId, EquipmentSkillLearnType.Sidekick);
    }

    /// <summary>Tells the missions how many skills all heroes know together.</summary>
    public void NoteLearned() => game.Missions.Reach("skills", game.Player.SkillRoutes.All.Sum(routes => routes.Count));

    private List<EquipableSkillRoutesInformation> Find(int stockId) => game.Player.SkillRoutes.Find(stockId) ?? [];

    private void Save(int stockId, IEnumerable<EquipableSkillRoutesInformation> known, int skillId, EquipmentSkillLearnType type)
    {
        List<EquipableSkillRoutesInformation> routes =
            [.. known, new EquipableSkillRoutesInformation { SkillId = skillId, LearnType = type }];
        game.Player.SkillRoutes.Put(stockId, routes);
        game.Player.EquipableSkills.Put(stockId, routes.ConvertAll(route => route.SkillId));
        NoteLearned();
    }
}
