/*
 * Decides which texts HintFactory looks up, and whether HintPresenter checks the status list.
 */
namespace Quillfen.Game.Framework;

/// <summary>What a hint describes.</summary>
public enum HintType
{
    None = 0,
    Item = 1,
    Status = 2,
    Hero = 3,
    Sidekick = 4,
    Pinch = 5,
    ParameterDetail = 6,
    Skill = 7,
    OfficeReformDetail = 8,
}
