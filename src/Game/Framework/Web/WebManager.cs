namespace Quillfen.Game.Web;

public partial class WebManager
{
    static string? userAgent;

    /// <summary>What every request says about the client: its version, operating system and device.</summary>
    public static string UserAgent => userAgent ??= string.Format(
        "StarvaleAPI/{0} {1} {2}", Device.ApplicationVersion, Device.OperatingSystem, Device.Model);
}
