namespace Quillfen.DevTools;

/// <summary>The settings of a series of test battles, and how far it has come.</summary>
public sealed class DebugBattleCondition(int maxCount, int machineNumber, float timeScale, bool isGeneticAlgorithms)
{
    private const int FullField = 4;

    public int MaxCount { get; } = maxCount;

    /// <summary>The battles played so far.</summary>
    public int Count { get; set; }

    /// <summary>Tells the test machines apart in the chat.</summary>
    public int MachineNumber { get; } = machineNumber;

    /// <summary>For battles on a screen; a series without one has no time to scale.</summary>
    public float TimeScale { get; } = timeScale;

    public bool TeamIsRandom { get; private set; }

    public bool UseSidekick { get; private set; }

    public bool UseEquip { get; private set; }

    public int TeamMemberNumber { get; init; } = FullField;

    /// <summary>Drawn enemies are recorded like the team.</summary>
    public bool EnemyIsRandom { get; init; }

    /// <summary>The level of drawn enemies; null for that of the team.</summary>
    public int? EnemyLv { get; init; }

    public int EnemyMemberNumber { get; init; } = FullField;

    // For a genetic search of good teams, which no series runs.
    public bool IsGeneticAlgorithms { get; } = isGeneticAlgorithms;

    public int NowGeneration { get; set; }

    public int TargetGeneration { get; set; }

    public void SetRandomOption(bool teamIsRandom, bool useSidekick, bool useEquip) =>
        (TeamIsRandom, UseSidekick, UseEquip) = (teamIsRandom, useSidekick, useEquip);
}
