namespace Quillfen.Game.UI;

/// <summary>A badge that a screen asks to draw itself anew.</summary>
public class Checker : Component
{
    public virtual void DrawChecker()
    {
    }
}
