namespace Quillfen.LocalServer.Web;

/// <summary>By which a request is known again when its answer was lost.</summary>
/// <param name="Own">The same each time that it is sent; empty for a sender without ids.</param>
/// <param name="Unanswered">Those of earlier requests that the sender would still like an answer to.</param>
public sealed record RequestIds(string Own, string Unanswered)
{
    public static RequestIds None { get; } = new("", "");

    /// <summary>Whether the request with this id was answered in vain, so that what its answer told is still to be told.</summary>
    public bool IsLost(string id) => id != "" && (id == Own || Unanswered.Contains(id, StringComparison.Ordinal));
}
