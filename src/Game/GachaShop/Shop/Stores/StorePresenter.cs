using Quillfen.Game.UI;

namespace Quillfen.Game.Shop;

/// <summary>What stands above a store's list: its name, its end, and how much the player holds of what it takes.</summary>
public sealed class StorePresenter : Component
{
    [Fill] public Text StoreName { get; set; } = null!;
    [Fill] public StoreTermInformationView TermInformation { get; set; } = null!;
    [Fill(Optional = true)] public UserItemView? UserItemView { get; set; }

    public Task Initialization(Store store)
    {
        StoreName.Value = store.Name;
        return Task.WhenAll(
            TermInformation.Initialization(store), UserItemView?.Draw(store.GetCurrencyItemIds()) ?? Task.CompletedTask);
    }
}
