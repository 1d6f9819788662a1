namespace Quillfen.Game.Web;

/// <summary>What the player chose about a request that cannot go on.</summary>
public enum WebOperation
{
    None = 0,
    Retry = 1,
    Cancel = 2,
    GoTitle = 3,
}
