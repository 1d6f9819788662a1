/*
 * Shows how many messages are not yet received, hiding the badge at zero; it counts on start and
 * when DrawChecker is called, not when messages change.
 */
namespace Quillfen.Game.UI;

/// <summary>Shows the number of unclaimed presents in the present box.</summary>
public class PresentChecker : Checker
{
    [Fill] public SceneObject Checker { get; set; } = null!;
    [Fill] public Text CheckerValueText { get; set; } = null!;

    public override void DrawChecker()
    {
        var count = UserMessage.GetNotReceivedMessages().Count;
        Checker.ActiveSelf = count > 0;
        if (count > 0)
        {
            CheckerValueText.Value = $"{count}";
        }
    }

    protected override void OnStarted() => DrawChecker();
}
