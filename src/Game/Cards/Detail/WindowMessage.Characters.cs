/*
 * Builds the messages that open hero and sidekick windows. Each method packs its arguments under
 * string keys, together with the scene's name and the window's address; nothing opens until the
 * message is published. The receiver reads the same keys, so renaming one here means renaming it
 * there, for example in CharacterDetailWindow or SidekickDetailWindow. Leaving a key out also
 * carries meaning, because those windows test for its presence.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Cards;

namespace Quillfen.Game.Framework;

public partial class WindowMessage
{
    /// <param name="pos">Where the hero stands in the team, for the skills that it wears there.</param>
    /// <param name="hero">The card when it differs from the player's own.</param>
    /// <param name="option">How a quest or a run changes the player's own.</param>
    public static WindowMessage CreateHeroDetailWindow(
        string sceneName, int heroId, int? teamId, TeamPositionInfoBase? pos = null, UserHeroCard? hero = null,
        HeroSelectorOption? option = null)
    {
        // A null team is still written as a key; the window reads it as a nullable number.
        var json = new JObject { ["heroId"] = heroId, ["teamId"] = teamId };
        // Both keys are written or neither, because the window applies the limit only when it
        // finds the two together. A limit of 0 counts as none.
        if (option is { LevelLimit: > 0 })
        {
            (json["levelLimit"], json["isLevelFix"]) = (option.LevelLimit, option.IsLevelLimitFix);
        }

        if (option is { LeastLevel: > 0 })
        {
            json["leastLevel"] = option.LeastLevel;
        }

        if (pos is not null)
        {
            // An empty slot becomes 0 so that the others keep their places: skills 12, none and 34
            // give [12, 0, 34]. A position without a list gives an empty array, which the window
            // still tells apart from a missing key.
            json["equipmentSkillIds"] = new JArray((pos.GetEquipmentSkills() ?? []).Select(skill => skill?.SkillId ?? 0));
            // When this key is missing, the window takes the seal as used.
            json["useSeal"] = pos.UseSealSkillEffect;
        }

        if (hero is not null)
        {
            // With this key the window shows the card sent here and skips the level keys above.
            json["hero"] = JsonText(hero);
        }

        return Open(sceneName, WindowAddressConstant.HeroDetailWindow, json);
    }

    /// <summary>
    /// Carries no "heroId", which is how CharacterDetailWindow knows a lent hero. The caller
    /// chooses the window type here.
    /// </summary>
    public static WindowMessage CreateSupportHeroDetailWindow(
        string sceneName, SupportHeroCard? supportHeroCard, OpenWindowType windowType) =>
        new(sceneName, WindowAddressConstant.SupportHeroDetailWindow, windowType, new()
        {
            ["supportHeroCard"] = JsonText(supportHeroCard),
        });

    /// <summary>
    /// Without a "sidekickId", SidekickDetailWindow takes the card from the message instead of the
    /// player's own.
    /// </summary>
    public static WindowMessage CreateSupportSidekickDetailWindow(
        string sceneName, SupportSidekickCard? supportSidekickCard, int relation, OpenWindowType windowType) =>
        new(sceneName, WindowAddressConstant.SupportSidekickDetailWindow, windowType, new()
        {
            ["supportSidekickCard"] = JsonText(supportSidekickCard),
            ["relation"] = relation,
        });

    public static WindowMessage CreateHeroWatchWindow(string sceneName, int heroId) =>
        Open(sceneName, WindowAddressConstant.HeroWatchWindow, new() { ["heroId"] = heroId });

    /// <summary>
    /// Sends only the id, so the window looks up the player's card itself.
    /// </summary>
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

    /// <summary>
    /// Only the battle id travels, not the character's state.
    /// </summary>
    public static WindowMessage CreateHeroBattleDetailWindow(string sceneName, BattleCharacter battleCharacter) =>
        Open(sceneName, WindowAddressConstant.HeroBattleDetailWindow, new() { ["battleId"] = battleCharacter.BattleId });

    public static WindowMessage CreateBattleModelCustomizeWindow(string sceneName, int cardId) =>
        Open(sceneName, WindowAddressConstant.HeroBattleModelCustomizeWindow, new() { ["cardId"] = cardId });

    /// <summary>
    /// The card type is sent as its number, so renumbering CardType would change what the receiver
    /// reads.
    /// </summary>
    public static WindowMessage CreateCharacterGreetingMemoryWindow(
        string sceneName, CardType cardType, int cardId) =>
        Open(sceneName, WindowAddressConstant.GreetingMemoryWindow, new()
        {
            ["cardType"] = (int)cardType,
            ["cardId"] = cardId,
        });
}
