namespace Quillfen.Packing.Tables;

/// <summary>How the ids of pictures and sounds become addresses, and characters become numbers.</summary>
internal static class Names
{
    public static string Thing(string id) => id.Replace('-', '_');

    public static string Skill(string id) => "skill_" + id.Replace('-', '_');

    public static string Sign(string id) => "ui_sign_" + id;

    public static string Mark(string id) => "status_" + id.Replace('-', '_');

    public static string Place(string id) => "bg_" + id.Replace('-', '_');

    public static string Banner(string id) => "banner_" + id.Replace('-', '_');

    /// <summary>The base name of a piece of music; "_intro" and "_loop" follow.</summary>
    public static string Music(string id) => "bgm_" + id.Replace('-', '_');

    /// <summary>A character's card of one rank: the next rank has the next number.</summary>
    public static int Card(int stock, int rank) => stock * 10 + rank;

    /// <summary>The skill at a place of a character, in one of its grades.</summary>
    public static int SkillId(int stock, int place, int grade) => stock * 100 + place * 10 + grade;

    /// <summary>The skill that a note teaches. From 4,000,000 on, the game reads no grade from the last digit.</summary>
    public static int LearnedSkillId(int note) => 4_000_000 + note;
}
