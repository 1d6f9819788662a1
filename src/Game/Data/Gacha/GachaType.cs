/*
 * Tells the kinds of gacha apart for the gachaType field of GachaData.
 */
namespace Quillfen.Game.Gacha;

public enum GachaType { None = 0, Constant = 1, Limited = 2, LuckyBag = 3 }
