namespace Quillfen.Game.Web;

public enum NetworkReachability
{
    NotReachable = 0,
    ReachableViaCarrierDataNetwork = 1,
    ReachableViaLocalAreaNetwork = 2,
}

public static class Reachability
{
    /// <summary>Whether the device has a network connection for the URL. A server on this machine needs none.</summary>
    public static NetworkReachability Of(string url) =>
        IsOnThisMachine(url) || Device.IsConnected()
            ? NetworkReachability.ReachableViaLocalAreaNetwork
            : NetworkReachability.NotReachable;

    private static bool IsOnThisMachine(string url) => Uri.TryCreate(url, UriKind.Absolute, out var address) && address.IsLoopback;
}
