namespace Quillfen.Game.Sales;

/// <summary>Shows the relation that a hero and a sidekick gained on a job.</summary>
public sealed class SalesRelationGetPairWindow : WindowBase
{
    [Fill] public RelationPairIcons Pair { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Pair.Draw(message.Read<SalesRelationGetPair>("pair"));
        OpenWindowAction().Forget();
    }
}
