using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>The toggles below this object, each with a <see cref="ToggleValue"/>, and a button that turns them all on.</summary>
public class FilterToggleGroup : Component
{
    [Fill(Optional = true)] public Button? AllButton { get; set; }

    public List<Toggle> ToggleGroup { get; } = [];

    public List<int> OnValues => [.. ToggleGroup.Where(toggle => toggle.IsOn).Select(ValueOf)];

    public List<int> OffValues => [.. ToggleGroup.Where(toggle => !toggle.IsOn).Select(ValueOf)];

    public void AllOn() => ToggleGroup.ForEach(toggle => toggle.IsOn = true);

    public void TurnOnOnly(IEnumerable<int> values) => ToggleGroup.ForEach(toggle => toggle.IsOn = values.Contains(ValueOf(toggle)));

    public void TurnOffOnly(IEnumerable<int> values) => ToggleGroup.ForEach(toggle => toggle.IsOn = !values.Contains(ValueOf(toggle)));

    protected override void OnCreated()
    {
        AllButton?.OnTap(this, AllOn);
        foreach (var toggle in Object.FindAll<Toggle>(includeHidden: true))
        {
            ToggleGroup.Add(toggle);
            toggle.OnTap(this, () => ToggleOnClickAction(toggle));
        }
    }

    private static int ValueOf(Toggle toggle) => toggle.Object.Get<ToggleValue>()!.Value;

    /// <summary>A tap in a group where all were on means "only this one". The toggle has flipped already.</summary>
    private void ToggleOnClickAction(Toggle tapped)
    {
        if (ToggleGroup.TrueForAll(toggle => toggle.IsOn != (toggle == tapped)))
        {
            TurnOnOnly([ValueOf(tapped)]);
        }
    }
}
