namespace Quillfen.Game.Event;

/// <summary>The help of a portal, and whether this device has shown it.</summary>
/// <param name="Key">The portal's tutorial key, which is also the key of the preference.</param>
public sealed record EventHelpModel(string Key)
{
    public bool IsDisplayed => Preferences.GetInt(Key) == 1;

    public string GetAddress() => "EventTutorial_" + Key;

    public void RegisterDisplay() => Preferences.Set(Key, 1);
}
