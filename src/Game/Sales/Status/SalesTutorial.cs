using Quillfen.Game.Tutorial;

namespace Quillfen.Game.Sales;

public static class SalesTutorial
{
    /// <summary>Until then the sales screens offer nothing that leads away from the first job.</summary>
    public static bool IsFinished => UserProfile.Instance?.TutorialFlags.HasFlag(TutorialType.SalesEnd) ?? false;
}
