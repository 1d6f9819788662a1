namespace Quillfen.Engine;

/// <summary>The layers of the picture, from back to front.</summary>
public static class DrawLayers
{
    public const string Default = "Default";
    public const string SkillCharacter = "SkillCharacter";

    public static int Rank(string layer) => layer == SkillCharacter ? 1 : 0;
}
