namespace Quillfen.Game.UI;

/// <summary>A badge that its screen refreshes on demand.</summary>
public class Checker : Component
{
    public virtual void DrawChecker()
    {
    }
}
