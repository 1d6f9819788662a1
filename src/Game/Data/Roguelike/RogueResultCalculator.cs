namespace Quillfen.Game.Event.Roguelike;

/// <summary>Computes the score of a roguelike run. Generation 1 is the first that the player can enter.</summary>
public sealed class RogueResultCalculator
{
    /// <summary>The generations that lie just past the two bosses.</summary>
    public const int MiddleBossReached = 5, BossReached = 9;

    public int GenBonus { get; set; } = 100;
    public int MiddleBossBonus { get; set; } = 500;
    public int BossBonus { get; set; } = 1000;

    public int GetTotalScore(RogueSaveData saveData) => GetTotalScore(saveData.NowGen);

    /// <param name="generation">The next generation that the player may enter.</param>
    public int GetTotalScore(int generation) => GetGenBonus(generation) + GetMiddleBossScore(generation) + GetBossScore(generation);

    public int GetGenBonus(int generation) => GenBonus * (generation - 1);

    public int GetMiddleBossScore(int generation) => generation >= MiddleBossReached ? MiddleBossBonus : 0;

    public int GetBossScore(int generation) => generation >= BossReached ? BossBonus : 0;
}
