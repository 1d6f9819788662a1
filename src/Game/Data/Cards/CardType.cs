/*
 * Numbers the kinds of card; the values aren't contiguous, as SealExp is 9.
 */
namespace Quillfen.Game.Data;

public enum CardType
{
    None = 0,
    Hero = 1,
    Sidekick = 2,
    Item = 3,
    SealExp = 9,
}
