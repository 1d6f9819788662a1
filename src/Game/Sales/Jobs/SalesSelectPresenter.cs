namespace Quillfen.Game.Sales;

/// <summary>The jobs of the region in view. The one that is tapped goes on to the choice of members.</summary>
public sealed class SalesSelectPresenter : Component
{
    private const float RowHeight = 176;

    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;
    [Fill] public SceneObject EmptyMessage { get; set; } = null!;

    public void Initialization(SalesSelectModel model)
    {
        model.NowDisplayRegionId.Subscribe(Draw).AddTo(this);
        Messenger.Receive<SalesSelectMessage>()
            .Subscribe(message => WindowMessage.CreateSalesCharacterSelectWindow(SceneName, model.AllocationId, message.SalesId).Publish())
            .AddTo(this);
    }

    private void Draw(int regionId)
    {
        var jobs = SalesSelectModel.GetJobs(regionId);
        EmptyMessage.ActiveSelf = jobs.Count == 0;
        List.Show<SelectableSalesBannerView, SalesMaster>(Row, RowHeight, jobs, (row, job) => row.Initialization(job).Forget());
    }
}
