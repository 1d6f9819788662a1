/*
 * Copies the player's name, sex, body type and pronoun texts into the scenario's variables, with
 * empty or None values when there is no player.
 */
namespace Quillfen.Game.Adv;

/// <summary>What every scenario knows about the player.</summary>
public static class AdvPlayerVariables
{
    private const int Pronouns = 9;

    public static void SetParam(ScenarioVariables variables, UserProfile? player)
    {
        variables.Set("playerName", player?.UserName ?? "");
        variables.Set("playerSex", (int)(player?.Gender ?? Gender.None));
        variables.Set("playerBodyType", (int)(player?.BodyType ?? BodyType.None));
    }

    public static void SetPronouns(ScenarioVariables variables, UserProfile? player)
    {
        // The suffix picks the text: for a female player, pronouns1 comes from
        // ADV_PRONOUNS_1_FEMALE. No player counts as None and gets _OTHER.
        var suffix = (player?.Gender ?? Gender.None) switch
        {
            Gender.Male => "_MALE",
            Gender.Female => "_FEMALE",
            Gender.None or Gender.Other => "_OTHER",
            _ => "",
        };
        for (var number = 1; number <= Pronouns; number++)
        {
            variables.Set($"pronouns{number}", GameText.Get($"ADV_PRONOUNS_{number}{suffix}"));
        }
    }
}
