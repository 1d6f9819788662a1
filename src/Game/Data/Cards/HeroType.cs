/*
 * Splits hero cards into two kinds; Normal, being zero, is the default.
 */
namespace Quillfen.Game.Data;

public enum HeroType
{
    Normal = 0,
    AntiHero = 1,
}
