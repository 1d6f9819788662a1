/*
 * Fills a banner from a job's master row and, where it has a button, answers a tap with a message.
 * In the job list, that message leads on to the choice of members; the confirmation popup shows
 * the same view. Initialization has to run before a tap, which reads the job from Master.
 */
using System.Globalization;

namespace Quillfen.Game.Sales;

/// <summary>A job: what it gives, how long it takes, how many heroes may go and which bonuses it has.</summary>
public sealed class SelectableSalesBannerView : Component
{
    [Fill] public Text SalesName { get; set; } = null!;
    [Fill] public Image SalesIcon { get; set; } = null!;
    [Fill] public Text Exp { get; set; } = null!;
    [Fill] public SceneObject ExpArea { get; set; } = null!;
    [Fill] public Text CharacterLimit { get; set; } = null!;
    [Fill] public SalesTimeDrawer TimeDrawer { get; set; } = null!;
    [Fill] public SalesRewardItemDrawer RewardDrawer { get; set; } = null!;
    [Fill] public List<Image> BonusObjectPool { get; set; } = [];

    /// <summary>Missing where the job is only shown.</summary>
    [Fill(Optional = true)] public Button? BannerButton { get; set; }

    public SalesMaster? Master { get; private set; }

    /// <summary>Ends when the job's icon is shown.</summary>
    public Task Initialization(SalesMaster job)
    {
        Master = job;
        SalesName.Value = job.Name;
        CharacterLimit.Value = job.CharacterLimitNumber.ToString(CultureInfo.InvariantCulture);
        TimeDrawer.DrawTime(SalesTimeCreator.CreateTime(job.RequiredTime));
        RewardDrawer.DrawReward(job.Rewards);
        DrawExp(job.GetExp());
        DrawBonus(job.GetBonusSummary()?.GetIconAddressList() ?? []);
        return UniUtility.SetFigure(SalesIcon, job.IconFilename, this);
    }

    /// <summary>
    /// The handler reads Master at the time of the tap, so a row that is given another job needs no
    /// new connection.
    /// </summary>
    protected override void OnStarted() => BannerButton?.OnTap(this, OnClickBanner);

    /// <summary>
    /// Only null hides the area: 0 is still shown as "0", and 12500 becomes "12,500".
    /// </summary>
    private void DrawExp(int? exp)
    {
        ExpArea.ActiveSelf = exp is not null;
        Exp.Value = exp?.ToString("N0", CultureInfo.InvariantCulture) ?? "";
    }

    /// <summary>
    /// With five images and two addresses, the first two images are shown and the other three
    /// hidden. Addresses beyond the last image are dropped.
    /// </summary>
    private void DrawBonus(IReadOnlyList<string> addresses)
    {
        foreach (var (index, image) in BonusObjectPool.Index())
        {
            image.Object.ActiveSelf = index < addresses.Count;
            if (index < addresses.Count)
            {
                ResourceLoader.AsyncSpriteLoad(image, addresses[index], this);
            }
        }
    }

    /// <summary>The job's term may have ended since the list was drawn.</summary>
    private void OnClickBanner()
    {
        if (Master!.IsInTerm())
        {
            Messenger.Publish(new SalesSelectMessage(Master.SalesId));
        }
        else
        {
            WindowMessage.CreateSalesOutOfTermWindow(SceneName).Publish();
        }
    }
}
