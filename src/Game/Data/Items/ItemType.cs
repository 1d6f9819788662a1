/*
 * Kinds of item as bit flags: each named kind has its own bit, so a value can combine several and
 * be tested with HasFlag, as UserItem.GetOwnSkillLearnItems does.
 */
namespace Quillfen.Game.Data;

[Flags]
public enum ItemType
{
    None = 0,
    GachaPay = 1,
    GachaFree = 2,
    Normal = 4,
    CardExp = 8,
    CardLimitBreak = 16,
    CardSkillGrow = 32,
    LoveIndexUpItem = 64,
    StaminaRepair = 128,
    SalesShorten = 256,
    EventItem = 512,
    HeroPiece = 1024,
    SidekickHeart = 2048,
    BoostItem = 4096,
    ParallelWeaponExpItem = 8192,
    ParallelWeaponFormItem = 16384,
    SkillLearnItem = 32768,
    BGMRecord = 65536,
    OfficeWallpaper = 131072,
    SpineCustomItem = 262144,
    NotDisplay = 524288,
}
