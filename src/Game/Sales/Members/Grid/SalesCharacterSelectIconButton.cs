using Quillfen.Game.Character;

namespace Quillfen.Game.Sales;

/// <summary>A hero that can be chosen for a job.</summary>
public sealed class SalesCharacterSelectIconButton : HeroIconObject
{
    [Fill] public SalesChoiceMarks ChoiceMarks { get; set; } = null!;
}
