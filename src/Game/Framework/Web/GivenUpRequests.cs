namespace Quillfen.Game.Web;

/// <summary>
/// For the few callers that must do more than stop when the player cancels their request. The choice of the title stops them all the
/// same, and other failures still throw.
/// </summary>
public static class GivenUpRequests
{
    public static Task IgnoreCancel(this Task request) => request.WasGivenUp();

    /// <summary>True after Cancel.</summary>
    public static async Task<bool> WasGivenUp(this Task request)
    {
        try
        {
            await request;
            return false;
        }
        catch (NetworkCanceledException givenUp) when (givenUp.Operation != WebOperation.GoTitle)
        {
            return true;
        }
    }
}
