/*
 * Writes what the card gives at the relation level that the caller passes in, not at one read from
 * the card; the rank text shows the card's LevelZone.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>What a sidekick adds to a hero at one relation level.</summary>
public sealed class SidekickDetailParameterView : Component
{
    [Fill] public Text Relation { get; set; } = null!;
    [Fill] public Text Rank { get; set; } = null!;
    [Fill] public Text HP { get; set; } = null!;
    [Fill] public Text Atk { get; set; } = null!;
    [Fill] public Text Spd { get; set; } = null!;
    [Fill] public Text View { get; set; } = null!;

    public void Initialization(UserSidekickCard sidekick, int relation)
    {
        // A level without values is reported, and if the report yields none either, a new
        // CardParameter keeps the lines below from failing on null.
        var values = sidekick.GetParameterByLevel(relation)
            ?? MissingData.Report<CardParameter>((sidekick.CardId, relation))
            ?? new CardParameter();
        Relation.SetNumber(relation);
        Rank.SetNumber(sidekick.LevelZone);
        HP.SetNumber(values.HP);
        Atk.SetNumber(values.Attack);
        Spd.SetNumber(values.Agility);
        View.SetNumber(values.AddView);
    }
}
