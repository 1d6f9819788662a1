namespace Quillfen.DevTools;

/// <summary>One place of a test team: its hero, and which parts are drawn anew for every battle.</summary>
/// <param name="UserBattleHero">Gives the parts that are not drawn; may be null when the hero is.</param>
public sealed record DebugBattleCharacterSetting(
    UserBattleHero? UserBattleHero,
    bool RandomHero,
    bool RandomSidekick,
    bool RandomEquip1,
    bool RandomEquip2,
    int HeroLv,
    int SidekickLv);
