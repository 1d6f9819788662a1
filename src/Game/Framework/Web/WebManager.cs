using System.Runtime.InteropServices;

namespace Quillfen.Game.Web;

public partial class WebManager
{
    static string? userAgent;

    /// <summary>What every request says about the client: its version, operating system and device.</summary>
    public static string UserAgent => userAgent ??= string.Format(
        "StarvaleAPI/{0} {1} {2}", "1.0.0", RuntimeInformation.OSDescription, RuntimeInformation.OSArchitecture);
}
