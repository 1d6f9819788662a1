namespace Quillfen.Game.Event.Roguelike;

/// <summary>Opens the results of an expedition's battle, which need to know the expedition.</summary>
public sealed class RogueBattleResultWindowMessage(string sceneName, JObject json, RogueBattleEntity battleEntity)
    : WindowMessage(sceneName, WindowAddressConstant.RoguelikeBattleResultWindow, OpenWindowType.OpenWindow, json)
{
    public RogueBattleEntity BattleEntity { get; } = battleEntity;

    public static RogueBattleResultWindowMessage CreateRoguelikeBattleResultWindow(
        string sceneName, List<UserBattleHero> heroes, List<Reward>? rewards, RogueBattleEntity battleEntity) =>
        new(sceneName, new JObject { ["heroes"] = DataJson.Write(heroes), ["rewards"] = DataJson.Write(rewards ?? []) },
            battleEntity);
}
