namespace Quillfen.Game.Data;

/// <summary>The stats of a card at one level.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class CardParameter
{
    public CardParameter()
    {
    }

    public CardParameter(int hp, int attack, int agility, int addView, int level)
    {
        HP = hp;
        Attack = attack;
        Agility = agility;
        AddView = addView;
        Level = level;
    }

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("hp")]
    public int HP { get; set; }

    [JsonProperty("attack")]
    public int Attack { get; set; }

    [JsonProperty("agility")]
    public int Agility { get; set; }

    /// <summary>What the card adds to the team's View gauge.</summary>
    [JsonProperty("addView")]
    public int AddView { get; set; }
}
