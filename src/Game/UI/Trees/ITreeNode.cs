namespace Quillfen.Game.UI;

/// <summary>A node of a skill tree or a map.</summary>
public interface ITreeNode
{
    int GetNodeId();

    List<int> NextNodeIds();

    List<int> BeforeNodeIds();

    /// <summary>The node's depth in the tree.</summary>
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

/// <summary>The unlock state of a line between two nodes.</summary>
public enum LineState
{
    Reached = 0,
    CanSelect = 1,
    UnReach = 2,
}
