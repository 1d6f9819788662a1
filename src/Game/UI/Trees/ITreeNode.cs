namespace Quillfen.Game.UI;

/// <summary>A place in a tree of skills or on a map.</summary>
public interface ITreeNode
{
    int GetNodeId();

    List<int> NextNodeIds();

    List<int> BeforeNodeIds();

    /// <summary>How deep in the tree it lies.</summary>
    int GetGeneration(ITreeManager manager);

    void OnClickNode();
}

/// <summary>A node whose state follows from a hero's card.</summary>
public interface ICardTreeNode : ITreeNode
{
    NodeStatus GetStatus(UserHeroCard card);
}

public interface ITreeManager
{
    ITreeNode? GetNode(int nodeId);

    List<ITreeNode> GetNodes();
}

public enum NodeStatus
{
    Achieved = 0,
    CanAchieve = 1,
    CanNotAchieved = 2,
}

/// <summary>How far the way along a line is open.</summary>
public enum LineState
{
    Reached = 0,
    CanSelect = 1,
    UnReach = 2,
}
