namespace Quillfen.Game.Sales;

/// <summary>The list of jobs in a window that acts on several slots.</summary>
public sealed class SalesSimpleConfirmCreator : Component
{
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;
    [Fill] public Template Banner { get; set; } = null!;
    [Fill] public SceneObject EmptyMessage { get; set; } = null!;

    /// <summary>A job that is missing from the table gets no banner.</summary>
    public void CreateSimpleConfirmBanner(int salesId, SalesMembers members)
    {
        EmptyMessage.ActiveSelf = false;
        if (SalesMaster.Find(salesId) is { } job)
        {
            Banner.Create<SalesSimpleConfirmBanner>(InstantiateArea).DrawBanner(job, members);
        }
    }
}
