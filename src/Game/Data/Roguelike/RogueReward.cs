namespace Quillfen.Game.Event.Roguelike;

/// <summary>A reward that lasts only as long as its run.</summary>
public sealed class RogueReward : Reward
{
    public RogueReward()
    {
    }

    public RogueReward(ResourceObjectType type, int objectId, int value, float bonus = 100, int fixAddValue = 0)
        : base(type, objectId, value, bonus, fixAddValue)
    {
    }
}
