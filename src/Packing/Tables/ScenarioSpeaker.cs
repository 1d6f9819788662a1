namespace Quillfen.Packing.Tables;

/// <summary>Somebody who can appear in a scene.</summary>
/// <param name="Figure">The address of the standing figure.</param>
/// <param name="Scale">Below 1 for a creature, which is shown whole above the message window.</param>
internal sealed record ScenarioSpeaker(string Resource, string Name, string Figure, double Scale)
{
    private const double Person = 1, Companion = 0.9, Opponent = 0.62, Boss = 0.72, Giant = 0.92;

    public static ScenarioSpeaker Of(CharacterRecipe character) => character switch
    {
        // The player's figure depends on the body chosen, and stories never show it.
        { Id: "player" } => new(character.Resource, character.Name, "", Person),
        { Build: "companion" } => new(character.Resource, character.Name, $"fg_{character.Resource}_s01", Companion),
        _ => new(character.Resource, character.Name, $"fg_{character.Resource}_h01", Person),
    };

    public static ScenarioSpeaker Of(OpponentRecipe one) =>
        new(
            one.Resource,
            one.Name,
            $"fg_{one.Resource}_h01",
            one.Giant is not null ? Giant : one.Boss ? Boss : Opponent);
}
