namespace Quillfen.Game.Web;

/// <summary>For the few callers that must do more than stop when their request is given up.</summary>
public static class GivenUpRequests
{
    /// <summary>Awaits a request and goes on either way; true when it was given up. Other failures still throw.</summary>
    public static async Task<bool> WasGivenUp(this Task request)
    {
        try
        {
            await request;
            return false;
        }
        catch (NetworkCanceledException)
        {
            return true;
        }
    }

    /// <summary>Goes on after Cancel, but stops the caller when the player chose the title.</summary>
    public static Task IgnoreCancel(this Task request) => request.WasCancelled();

    /// <summary>Like <see cref="IgnoreCancel"/>, and true after Cancel.</summary>
    public static async Task<bool> WasCancelled(this Task request)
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
