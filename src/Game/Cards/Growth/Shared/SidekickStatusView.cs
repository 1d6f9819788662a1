namespace Quillfen.Game.Powerup;

/// <summary>What a sidekick adds to its hero's values.</summary>
public sealed class SidekickStatusView : StatusView
{
    /// <summary>"+120", "-5" and nothing for 0.</summary>
    public const string SignedFormat = "+#,#;-#,#;''";

    public void Draw(CardParameter before, CardParameter after)
    {
        DrawColors(new IsChangeParam(before, after));
        DrawParameter(after);
    }

    public override void DrawParameter(CardParameter parameter) => Write(parameter, SignedFormat);
}
