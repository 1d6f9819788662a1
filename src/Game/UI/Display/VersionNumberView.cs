namespace Quillfen.Game.UI;

/// <summary>Shows the application's version.</summary>
public sealed class VersionNumberView : Component
{
    /// <summary>Defaults to the text on the same object.</summary>
    [Fill(Optional = true)] public Text? Version { get; set; }

    protected override void OnCreated() => Version ??= Object.Get<Text>();

    protected override void OnStarted()
    {
        if (Version != null)
        {
            Version.Value = "ver." + Device.ApplicationVersion;
        }
    }
}
