/*
 * Shows run currency as a reward icon, with an amount once SetValue is called and a hint while it
 * is held.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The currency that lasts for one run, as a reward.</summary>
public sealed class RogueCurrencyIconObject : IconObject, IValueIcon
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public SceneObject ValueObject { get; set; } = null!;
    [Fill] public Text ValueText { get; set; } = null!;

    /// <summary>A text key.</summary>
    public string HintTitle { get; set; } = "";

    /// <summary>A text key.</summary>
    public string HintDescription { get; set; } = "";

    /// <summary>
    /// Switches the amount on as well as writing it, so callers needn't do so: 1500 reads "×1,500".
    /// </summary>
    public void SetValue(int value)
    {
        ValueObject.ActiveSelf = true;
        ValueText.Value = FormattableString.Invariant($"×{value:N0}");
    }

    /// <summary>
    /// The keys are looked up inside the callback, so keys assigned after the start still reach the
    /// hint.
    /// </summary>
    protected override void OnStarted() =>
        ShowHintWhilePressed(Button,
            () => HintMessage.CreateHintMessage(GameText.Get(HintTitle), GameText.Get(HintDescription), HintType.Item));
}
