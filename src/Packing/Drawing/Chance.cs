namespace Quillfen.Packing.Drawing;

/// <summary>What drawings leave to chance. Their generators are seeded, so that every run gives the same output.</summary>
internal static class Chance
{
    public static float Between(this Random dice, float least, float most) => least + (float)dice.NextDouble() * (most - least);

    public static T AnyOf<T>(this Random dice, params T[] choices) => choices[dice.Next(choices.Length)];
}
