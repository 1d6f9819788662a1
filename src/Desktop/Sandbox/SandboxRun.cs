using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;
using Quillfen.Game.Event.Roguelike;
using Quillfen.Game.Framework;
using Quillfen.Game.UI;

namespace Quillfen.Desktop;

/// <summary>Makes the messages of roguelike windows, which carry the player's run beside their arguments.</summary>
internal static class SandboxRun
{
    /// <summary>The battle meant is that of the first node that can be entered.</summary>
    public static async Task<WindowMessage> CreateMessage(string scene, string address, OpenWindowType openType, JObject arguments)
    {
        var run = new RogueDataMediator((await RoguelikeAPIConnector.StartRogue(RoguelikeIds.Unexplored))!, new(0, 0, 0, 0));
        var node = run.NodeManager.Nodes.Find(node => node.GetStatus(run) == NodeStatus.CanAchieve) ?? run.GetNowRogueNode()!;
        var battleEvent = run.GetRogueBattleEvent(node.NodeId)!;
        if (address == WindowAddressConstant.RoguelikeBattleResultWindow)
        {
            var battle = (await RoguelikeAPIConnector.StartBattleEvent(RoguelikeIds.Unexplored, node.NodeId, battleEvent))!;
            return RogueBattleResultWindowMessage.CreateRoguelikeBattleResultWindow(scene, battle.Team!.Member, battle.Rewards,
                battle.RogueEntity!);
        }

        run.RogueSaveData.SetNowNodeId(node.NodeId);
        arguments["battleEvent"] ??= DataJson.ToToken(battleEvent);
        return new RogueWindowMessage(scene, address, openType, run.RogueSaveData, arguments);
    }
}
