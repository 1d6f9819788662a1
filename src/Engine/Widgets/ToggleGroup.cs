namespace Quillfen.Engine;

/// <summary>Holds toggles of which one is on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> _toggles = [];

    /// <summary>Lets the one that is on be turned off.</summary>
    public bool AllowsNone { get; set; }

    public IReadOnlyList<Toggle> Toggles => _toggles;

    public Toggle? On => _toggles.Find(toggle => toggle.IsOn);

    internal void Add(Toggle toggle) => _toggles.Add(toggle);

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal bool CanTurn(Toggle toggle) => AllowsNone || !toggle.IsOn;

    internal void TurnOthersOff(Toggle on)
    {
        foreach (var other in _toggles)
        {
            if (other != on)
            {
                other.IsOn = false;
            }
        }
    }
}
