namespace Quillfen.LocalServer.Rules;

/// <summary>The game of one player at the moment of a request: the records, and the rules that change them.</summary>
public sealed class PlayerGame
{
    public PlayerGame(Player player, GameContent content, DateTimeOffset now)
    {
        (Player, Content, Now) = (player, content, now);
        Stamina = new StaminaGauge(this);
        Bag = new Bag(this);
        Missions = new MissionBoard(this);
        PresentBox = new PresentBox(this);
        Growth = new CardGrowth(this);
        Quests = new QuestBook(this);
    }

    public Player Player { get; }
    public GameContent Content { get; }
    public DateTimeOffset Now { get; }

    /// <summary>The player as others see them.</summary>
    public Owner Self => new(Player.Id, CardOwnerType.User, Player.Profile.Value.PlayerName, Player.Profile.Value.BodyTypeId, Player.Profile.Value.VoiceTypeId);

    public StaminaGauge Stamina { get; }
    public Bag Bag { get; }
    public MissionBoard Missions { get; }
    public PresentBox PresentBox { get; }
    public CardGrowth Growth { get; }
    public QuestBook Quests { get; }
}
