using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Sales;

/// <summary>What the heroes have written about their job.</summary>
public sealed class SalesReportWindow : WindowBase
{
    [Fill] public SalesReportView View { get; set; } = null!;
    [Fill] public TutorialPresenter Tutorial { get; set; } = null!;
    [Fill] public List<Button> CloseButtons { get; set; } = [];

    public override void Initialization(WindowMessage message)
    {
        View.DrawReport(message.Read("report", ""));
        CloseButtons.ForEach(button => button.OnTap(this, Leave));
        OpenWindowAction().Forget();
    }

    /// <summary>The tutorial's page is destroyed with the window, so it cannot wait for the closing itself.</summary>
    private void Leave()
    {
        if (!Tutorial.IsTutorialEnd())
        {
            Tutorial.EndTutorial();
        }

        Close();
    }
}
