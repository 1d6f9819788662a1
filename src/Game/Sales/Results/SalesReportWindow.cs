namespace Quillfen.Game.Sales;

/// <summary>What the heroes have written about their job.</summary>
public sealed class SalesReportWindow : WindowBase
{
    [Fill] public SalesReportView View { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        View.DrawReport(message.Read("report", ""));
        OpenWindowAction().Forget();
    }
}
