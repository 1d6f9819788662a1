using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The addresses of a node's frames.</summary>
public static class RogueFrameAddressConverter
{
    public static string Convert(string baseAddress, NodeStatus nodeStatus) => baseAddress + nodeStatus switch
    {
        NodeStatus.Achieved => "_achieved",
        NodeStatus.CanAchieve => "_canAchieved",
        NodeStatus.CanNotAchieved => "_canNotAchieved",
        _ => "",
    };

    /// <summary>The start and the bosses have one frame for every status.</summary>
    public static string Convert(string baseAddress, NodeStatus nodeStatus, BattleType battleType) =>
        battleType is BattleType.Normal or BattleType.Elite ? Convert(baseAddress, nodeStatus) : baseAddress;

    public static string GetSelectFrameAddress(string baseAddress) => baseAddress + "_selected";
}
