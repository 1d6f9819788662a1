namespace Quillfen.Game.Web;

/// <summary>The player's choice after a failed request.</summary>
public enum WebOperation
{
    None = 0,
    Retry = 1,
    Cancel = 2,
    GoTitle = 3,
}
