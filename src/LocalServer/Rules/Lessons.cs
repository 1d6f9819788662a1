namespace Quillfen.LocalServer.Rules;

/// <summary>The skills that a character has learned to carry. All its ranks know them.</summary>
public sealed class Lessons(PlayerGame game)
{
    // Relations from which a sidekick teaches its hero something, and something better.
    private const int FirstLesson = 50, LessonEvery = 10;

    public void Learn(int stockId, int skillId, EquipmentSkillLearnType type) =>
        Save(stockId, [.. Find(stockId), new EquipableSkillRoutesInformation { SkillId = skillId, LearnType = type }]);

    /// <summary>What the sidekick taught before is forgotten for what it teaches at the new relation.</summary>
    public void Teach(UserSidekickCard sidekick, int stockId, int relation)
    {
        if (relation < FirstLesson || sidekick.Master?.EquipmentSkillIds is not { Count: > 0 } lessons)
        {
            return;
        }

        var lesson = lessons[Math.Min((relation - FirstLesson) / LessonEvery, lessons.Count - 1)];
        var known = Find(stockId);
        if (known.Exists(route => route.SkillId == lesson))
        {
            return;
        }

        foreach (var old in known.FindAll(route => lessons.Contains(route.SkillId)))
        {
            new CardPlaces(game).ReplaceSkill(stockId, old.SkillId, lesson);
        }

        Save(stockId, [.. known.Where(route => !lessons.Contains(route.SkillId)), new EquipableSkillRoutesInformation { SkillId = lesson }]);
    }

    private List<EquipableSkillRoutesInformation> Find(int stockId) => game.Player.SkillRoutes.Find(stockId) ?? [];

    private void Save(int stockId, List<EquipableSkillRoutesInformation> routes)
    {
        game.Player.SkillRoutes.Save(stockId, routes);
        game.Player.EquipableSkills.Save(stockId, routes.ConvertAll(route => route.SkillId));
    }
}
