namespace Quillfen.Engine;

/// <summary>The layers of the picture, from back to front.</summary>
public static class DrawLayers
{
    public const string Default = "Default";
    public const string SkillCharacter = "SkillCharacter";

    /// <summary>Above everything in a battle's world: popups, cut-ins, windows and overlays.</summary>
    public const string Front = "Front";

    public static int Rank(string layer) => layer switch { Front => 2, SkillCharacter => 1, _ => 0 };
}
