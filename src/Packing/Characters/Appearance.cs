namespace Quillfen.Packing.Characters;

/// <summary>
/// One way in which a character appears: standing or in the great picture, whole, damaged, in town clothes or dyed.
/// </summary>
/// <param name="Great">Whether it is the great picture.</param>
/// <param name="Skin">0 for the usual one, then damaged, town clothes and dyes.</param>
internal sealed record Appearance(FigureRecipe Recipe, bool Great, int Skin)
{
    private const int Damaged = 1, Town = 2;

    public bool IsDamaged => Skin == Damaged;

    /// <summary>What the skin adds to an address.</summary>
    public string Suffix => Skin == 0 ? "" : $"_skin{Skin}";

    /// <summary>The face that it shows by itself.</summary>
    public string Face => IsDamaged ? "hurt" : Great ? "happy" : "neutral";

    /// <summary>
    /// Whether another face is drawn for it. Damaged figures only look hurt; sidekicks have two faces, opponents one.
    /// </summary>
    public bool Knows(string face) =>
        !IsDamaged && face != Face && (Recipe.IsHero || Recipe.Companion != "" && face is "happy" or "neutral");

    /// <summary>All ways in which a character appears. The player's own ones and opponents have no great picture.</summary>
    public static IEnumerable<Appearance> Of(FigureRecipe recipe) => recipe.Player || recipe.Opponent != ""
        ? Skins(recipe, false)
        : Skins(recipe, false).Concat(Skins(recipe, true));

    /// <summary>Standing figures are drawn finer than the screen's 640 x 960, as large windows and cut-ins come close to them.</summary>
    public StandingFigure Stand(Kit kit) => !Great
        ? new(kit, Recipe, IsDamaged, width: 960, height: 1440)
        : new(kit, Acting, IsDamaged, margin: 0.12f)
        {
            Behind = canvas => Flourish.DrawBehind(canvas, Recipe.ElementName),
            Before = canvas => Flourish.DrawBefore(canvas, Recipe.ElementName),
        };

    // In the great picture everybody shows what they can do.
    private FigureRecipe Acting => Recipe with
    {
        Pose = Recipe.Hold.ContainsKey("far") ? "great-far" : "great-near",
        Lean = null,
    };

    private static IEnumerable<Appearance> Skins(FigureRecipe recipe, bool great)
    {
        yield return new(recipe, great, 0);
        if (recipe.IsHero && !recipe.Player || recipe.Boss)
        {
            yield return new(recipe, great, Damaged);
        }

        if (recipe.Town != null)
        {
            yield return new(recipe.InTown, great, Town);
        }

        // A sidekick only ever wears a skin standing.
        if (great && !recipe.IsHero)
        {
            yield break;
        }

        int last = recipe.Town == null ? Damaged : Town;
        foreach (var dye in recipe.Dyes)
        {
            yield return new(recipe.InTown.Dyed(dye.Colours), great, last + dye.Number);
        }
    }
}
