namespace Quillfen.Game.Powerup;

/// <summary>What a sidekick adds to its hero's values.</summary>
public sealed class SidekickStatusView : StatusView
{
    /// <summary>"+120" and "-5".</summary>
    private const string SignedFormat = "+#,#;-#,#;";

    /// <summary>What stands for 0; usually nothing.</summary>
    public string Zero { get; set; } = "";

    public void Draw(CardParameter before, CardParameter after)
    {
        DrawColors(new IsChangeParam(before, after));
        DrawParameter(after);
    }

    public override void DrawParameter(CardParameter parameter) => Write(parameter, $"{SignedFormat}'{Zero}'");
}
