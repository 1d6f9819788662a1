using Quillfen.Engine;
using Quillfen.Game.Framework;

namespace Quillfen.Desktop;

/// <summary>Switches the whole log on or off when its scene starts.</summary>
public sealed class DebugManager : SingletonBehaviour<DebugManager>
{
    [Fill] public bool IsDebugLogEnable { get; set; }

    protected override bool IsDontDestroyOnLoad => false;

    protected override void OnStarted() => Log.IsEnabled = IsDebugLogEnable;
}
