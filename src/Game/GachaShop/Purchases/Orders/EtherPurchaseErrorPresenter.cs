/*
 * Shows an error text by its key, with an extra line that is hidden when it is empty.
 */
namespace Quillfen.Game.Shop;

public sealed class EtherPurchaseErrorPresenter : Component
{
    [Fill] public TypesetTextSetter DescriptionText { get; set; } = null!;
    [Fill] public Text AppendInfo { get; set; } = null!;

    public void Initialize(string descriptionKey, string append)
    {
        DescriptionText.ChangeTextKey(descriptionKey);
        AppendInfo.Value = append;
        AppendInfo.Object.ActiveSelf = append.Length > 0;
    }
}
