namespace Quillfen.LocalServer.Rules;

/// <summary>One player's context for a request: the records, and the rules that change them.</summary>
public sealed class PlayerGame
{
    public PlayerGame(PlayerData player, GameContent content, DateTimeOffset now)
    {
        (Player, Content, Now) = (player, content, now);
        Stamina = new StaminaGauge(this);
        Inventory = new Inventory(this);
        Missions = new MissionTracker(this);
        MessageBox = new MessageBox(this);
        Growth = new CardGrowth(this);
        Quests = new QuestRules(this);
    }

    public PlayerData Player { get; }
    public GameContent Content { get; }
    public DateTimeOffset Now { get; }

    /// <summary>The player as the owner of support cards.</summary>
    public Owner Self => new(Player.Id, CardOwnerType.User, Player.Profile.Value.PlayerName,
        (BodyType)Player.Profile.Value.BodyTypeId, (VoiceType)Player.Profile.Value.VoiceTypeId);

    public StaminaGauge Stamina { get; }
    public Inventory Inventory { get; }
    public MissionTracker Missions { get; }
    public MessageBox MessageBox { get; }
    public CardGrowth Growth { get; }
    public QuestRules Quests { get; }

    /// <summary>The same records, for something that happened a while ago.</summary>
    public PlayerGame Before(TimeSpan time) => new(Player, Content, Now - time);
}
