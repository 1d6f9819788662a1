namespace Quillfen.Game.Adv;

/// <summary>The columns of a row that shows somebody.</summary>
/// <param name="Face">The letter of the face; empty for the usual one.</param>
/// <param name="Figure">The address of the standing figure; empty for narration and for a voice from off the stage.</param>
public sealed record AdvCharacter(string Id, string Face, string Name, string Figure, float Scale)
{
    public bool IsCreature => Scale < 1;

    public static AdvCharacter Read(ScenarioRow row) => new(row[1], row[2], row[3], row[4], row.Or(5, 1f));
}
