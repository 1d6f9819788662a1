using System.Net.NetworkInformation;

namespace Quillfen.Game.Web;

public enum NetworkReachability
{
    NotReachable = 0,
    ReachableViaCarrierDataNetwork = 1,
    ReachableViaLocalAreaNetwork = 2,
}

/// <summary>Whether the device has a network, as the system last reported it.</summary>
public static class Reachability
{
    static Reachability()
    {
        Current = ToReachability(NetworkInterface.GetIsNetworkAvailable());
        NetworkChange.NetworkAvailabilityChanged += (_, change) => Current = ToReachability(change.IsAvailable);
    }

    public static NetworkReachability Current { get; internal set; }

    /// <summary>A server on this machine needs no network.</summary>
    public static NetworkReachability Of(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && address.IsLoopback
            ? NetworkReachability.ReachableViaLocalAreaNetwork
            : Current;

    static NetworkReachability ToReachability(bool available) =>
        available ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;
}
