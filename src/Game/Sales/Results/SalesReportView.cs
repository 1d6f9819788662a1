/*
 * Writes the player's name and the report on the sheet, then starts the stamp without making the
 * caller wait for it. The stamp is drawn by lot, and its tilt is drawn anew for each report, up to
 * 20 degrees to either side.
 */
namespace Quillfen.Game.Sales;

/// <summary>The sheet of a report, which the player's stamp comes down on.</summary>
public sealed class SalesReportView : Component
{
    private const int RareStampPercent = 9;
    private const int MaxTiltDegrees = 20;
    private const string StampClip = "stamp";

    [Fill] public Text PlayerName { get; set; } = null!;
    [Fill] public Text Report { get; set; } = null!;
    [Fill] public ClipPlayer HankoAnimation { get; set; } = null!;
    [Fill] public Image HankoImage { get; set; } = null!;

    /// <summary>The common stamp.</summary>
    [Fill] public AssetReference Hanko1 { get; set; } = null!;

    /// <summary>The rare stamp.</summary>
    [Fill] public AssetReference Hanko2 { get; set; } = null!;

    public void DrawReport(string report)
    {
        PlayerName.Value = UserProfile.Instance?.UserName ?? "";
        Report.Value = report;
        PlayHankoAnimation().Forget();
    }

    private async Task PlayHankoAnimation()
    {
        // A draw of 8 gives the rare stamp, a draw of 9 the common one.
        var stamp = Chance.Range(0, 100) < RareStampPercent ? Hanko2 : Hanko1;
        await HankoAnimation.Ready.EndWith(this);
        // The picture is awaited before the clip plays, or the stamp could come down with the
        // image that was there before.
        await UniUtility.SetFigure(HankoImage, stamp.Address, this);
        HankoImage.Place.Rotation = Chance.Range(-MaxTiltDegrees, MaxTiltDegrees);
        HankoAnimation.Play(StampClip);
    }
}
