namespace Quillfen.Game.Startup;

public static class PageAddress
{
    /// <summary>Relative URLs refer to the game's own pages on the resource server.</summary>
    public static string Complete(string address) =>
        address.Length == 0
        || address.StartsWith("http://", StringComparison.OrdinalIgnoreCase)
        || address.StartsWith("https://", StringComparison.OrdinalIgnoreCase)
        || Uri.IsWellFormedUriString(address, UriKind.Absolute)
            ? address
            : DomainInformationHolder.GameResourceUrl + "/" + address;
}
