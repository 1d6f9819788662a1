/*
 * Carries a finished battle's heroes and rewards as JSON, and the battle entity beside them as a
 * typed property.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>Opens the result window of a roguelike battle, passing the run's data.</summary>
public sealed class RogueBattleResultWindowMessage(string sceneName, JObject json, RogueBattleEntity battleEntity)
    : WindowMessage(sceneName, WindowAddressConstant.RoguelikeBattleResultWindow, OpenWindowType.OpenWindow, json)
{
    public RogueBattleEntity BattleEntity { get; } = battleEntity;

    /// <summary>
    /// Null rewards are written as an empty array, so the "rewards" key is present in every message
    /// made here.
    /// </summary>
    public static RogueBattleResultWindowMessage CreateRoguelikeBattleResultWindow(
        string sceneName, List<UserBattleHero> heroes, List<Reward>? rewards, RogueBattleEntity battleEntity) =>
        new(sceneName, new JObject { ["heroes"] = DataJson.Write(heroes), ["rewards"] = DataJson.Write(rewards ?? []) },
            battleEntity);
}
