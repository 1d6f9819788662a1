namespace Quillfen.DevTools;

/// <summary>Draws teams of one level. No hero and no sidekick is in a team twice.</summary>
public sealed class TeamDraw(Random random, int level)
{
    private const int EquipmentSlots = 2;

    public bool UseSidekick { get; init; } = true;

    public bool UseEquip { get; init; } = true;

    public List<UserBattleHero> Draw(int members)
    {
        var heroes = SampleCast.GetHeroes(level);
        var sidekicks = SampleCast.GetSidekicks(level);
        random.Shuffle(heroes);
        random.Shuffle(sidekicks);
        return
        [
            .. heroes.Take(members).Select((card, position) => SampleCast.CreateHero(
                card,
                level,
                UseSidekick ? SampleCast.CreateSidekick(sidekicks[position], level) : null,
                UseEquip ? DrawEquipment(sidekicks) : null)),
        ];
    }

    private List<int> DrawEquipment(SidekickMaster[] sidekicks) =>
        [.. sidekicks.OrderBy(_ => random.Next()).Take(EquipmentSlots).Select(SampleCast.GetEquipmentSkillId)];
}
