/*
 * Choices stored in UserProfile, which exchanges them as integers and builds resource names from
 * them: HumanFemale gives "player2".
 */
namespace Quillfen.Game.Data;

public enum BodyType
{
    None = 0,
    HumanMale = 1,
    HumanFemale = 2,
    BeastMale = 3,
    BeastFemale = 4,
}

public enum VoiceType
{
    None = 0,
    A = 1,
    B = 2,
    C = 3,
    D = 4,
    E = 5,
}

public enum Gender
{
    None = 0,
    Male = 1,
    Female = 2,
    Other = 3,
}
