namespace Quillfen.Game.Data;

/// <summary>A slot of a roguelike team. Its heroes fight at their own level, whatever the server sends.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class RoguelikeUserCardSet : UserCardLevelFixed
{
    public override int FixedLevel
    {
        get => 0;
        set { }
    }

    public override bool IsFix
    {
        get => false;
        set { }
    }

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) =>
        new RoguelikeUserCardPositionInfo(positionId, this);
}
