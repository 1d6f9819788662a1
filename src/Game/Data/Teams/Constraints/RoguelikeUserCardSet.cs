namespace Quillfen.Game.Data;

/// <summary>A slot of a roguelike team. Its heroes keep their own level, and the weak ones are strengthened.</summary>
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

    /// <summary>Heroes below this level fight as strong as at it; 0 for none.</summary>
    [JsonProperty("leastLevel")] public int LeastLevel { get; set; }

    public override UserHeroCard? GetFixHeroCard(int heroCardId) =>
        UserHeroCard.FindInAnyRank(heroCardId)?.WithLeastLevel(LeastLevel);

    public override TeamPositionInfoBase GetTeamPositionInfo(int positionId) =>
        new RoguelikeUserCardPositionInfo(positionId, this);
}
