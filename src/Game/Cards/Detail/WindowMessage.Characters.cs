using Quillfen.Game.Battle;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    /// <summary>The hero as a team position uses it.</summary>
    /// <param name="hero">The card when it differs from the player's own.</param>
    public static WindowMessage CreateHeroDetailWindow(
        string sceneName, int heroId, int? teamId, TeamPositionInfoBase? pos, UserHeroCard? hero)
    {
        var json = WithPosition(new() { ["heroId"] = heroId, ["teamId"] = teamId }, pos);
        if (hero is not null)
        {
            json["hero"] = JsonText(hero);
        }

        return Open(sceneName, WindowAddressConstant.HeroDetailWindow, json);
    }

    /// <summary>The player's own card under a quest's level limit, as a team position uses it.</summary>
    public static WindowMessage CreateHeroDetailWindow(
        string sceneName, int heroId, int? teamId, int limitLevel, bool isLevelFix, TeamPositionInfoBase? pos = null) =>
        Open(sceneName, WindowAddressConstant.HeroDetailWindow, WithPosition(
            new()
            {
                ["heroId"] = heroId,
                ["teamId"] = teamId,
                ["levelLimit"] = limitLevel,
                ["isLevelFix"] = isLevelFix,
            },
            pos));

    public static WindowMessage CreateHeroDetailWindow(string sceneName, int heroId, int? teamId) =>
        Open(sceneName, WindowAddressConstant.HeroDetailWindow, new() { ["heroId"] = heroId, ["teamId"] = teamId });

    public static WindowMessage CreateSupportHeroDetailWindow(
        string sceneName, SupportHeroCard? supportHeroCard, OpenWindowType windowType) =>
        new(sceneName, WindowAddressConstant.SupportHeroDetailWindow, windowType, new()
        {
            ["supportHeroCard"] = JsonText(supportHeroCard),
        });

    public static WindowMessage CreateSupportSidekickDetailWindow(
        string sceneName, SupportSidekickCard? supportSidekickCard, int relation, OpenWindowType windowType) =>
        new(sceneName, WindowAddressConstant.SupportSidekickDetailWindow, windowType, new()
        {
            ["supportSidekickCard"] = JsonText(supportSidekickCard),
            ["relation"] = relation,
        });

    public static WindowMessage CreateHeroWatchWindow(string sceneName, int heroId) =>
        Open(sceneName, WindowAddressConstant.HeroWatchWindow, new() { ["heroId"] = heroId });

    public static WindowMessage CreateSidekickDetailWindow(string sceneName, int sidekickId, int relation) =>
        Open(sceneName, WindowAddressConstant.SidekickDetailWindow, new()
        {
            ["sidekickId"] = sidekickId,
            ["relation"] = relation,
        });

    public static WindowMessage CreateSidekickWatchWindow(string sceneName, int sidekickId) =>
        Open(sceneName, WindowAddressConstant.SidekickWatchWindow, new() { ["sidekickId"] = sidekickId });

    public static WindowMessage CreateSidekickSkinChangeWindow(string sceneName, int sidekickId) =>
        Open(sceneName, WindowAddressConstant.SidekickSkinChangeWindow, new() { ["sidekickId"] = sidekickId });

    public static WindowMessage CreateHeroSkinChangeWindow(string sceneName, int heroId) =>
        Open(sceneName, WindowAddressConstant.HeroSkinChangeWindow, new() { ["heroId"] = heroId });

    public static WindowMessage CreateHeroBattleDetailWindow(string sceneName, BattleCharacter battleCharacter) =>
        Open(sceneName, WindowAddressConstant.HeroBattleDetailWindow, new() { ["battleId"] = battleCharacter.BattleId });

    public static WindowMessage CreateBattleModelCustomizeWindow(string sceneName, int cardId) =>
        Open(sceneName, WindowAddressConstant.HeroBattleModelCustomizeWindow, new() { ["cardId"] = cardId });

    public static WindowMessage CreateCharacterGreetingMemoryWindow(
        string sceneName, CardType cardType, int cardId) =>
        Open(sceneName, WindowAddressConstant.GreetingMemoryWindow, new()
        {
            ["cardType"] = (int)cardType,
            ["cardId"] = cardId,
        });

    /// <summary>Adds the skills that the hero wears there, in slot order with 0 for an empty slot, and whether its seal counts.</summary>
    private static JObject WithPosition(JObject json, TeamPositionInfoBase? pos)
    {
        if (pos is not null)
        {
            json["equipmentSkillIds"] = new JArray((pos.GetEquipmentSkills() ?? []).Select(skill => skill?.SkillId ?? 0));
            json["useSeal"] = pos.UseSealSkillEffect;
        }

        return json;
    }
}
