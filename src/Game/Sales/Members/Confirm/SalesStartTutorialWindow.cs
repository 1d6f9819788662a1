using Quillfen.Game.Sales;

namespace Quillfen.Game.Tutorial;

/// <summary>A page that ends when a job has started. Cancelling does not end it: the next tutorial needs a running job.</summary>
public sealed class SalesStartTutorialWindow : TutorialWindow
{
    protected override void OnStarted() => EndWith<SalesChangeMessage>();
}
