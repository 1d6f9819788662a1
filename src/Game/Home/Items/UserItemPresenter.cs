/*
 * Turns the categories into title bars and views under InstantiateArea, and keeps the views so
 * that Redraw can reach their banners. Initialization clears what an earlier call built. Redraw
 * neither creates nor removes rows, so an item gained later has none until the list is built
 * again.
 */
namespace Quillfen.Game.Option;

/// <summary>Builds the item list once, a title and a view for each category that has items. Later only the counts change.</summary>
public sealed class UserItemPresenter : Component
{
    [Fill] public Template UserItemView { get; set; } = null!;
    [Fill] public Template TitleBar { get; set; } = null!;
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;

    public List<UserItemView> Views { get; } = [];

    public Task Initialization(IReadOnlyList<UserItem> items)
    {
        DestroyInstantiatedObject();
        return SeparateItem(items);
    }

    public void Redraw(IReadOnlyList<UserItem> items)
    {
        foreach (var banner in Views.SelectMany(view => view.DescriptionBanners))
        {
            // An item missing from the given list shows 0.
            banner.SetValue(items.FirstOrDefault(item => item.ItemId == banner.Itemid)?.Value ?? 0);
        }
    }

    public void DestroyInstantiatedObject()
    {
        UniUtility.AllDestroy(InstantiateArea.Children.ToList());
        Views.Clear();
    }

    private async Task SeparateItem(IReadOnlyList<UserItem> items)
    {
        foreach (var (titleKey, members) in ItemCategories.Separate(items))
        {
            // The spread runs the category's query once. The next category is created only when
            // this one has been drawn.
            await CreateUserItemView(GameText.Get(titleKey), [.. members]);
        }
    }

    private Task CreateUserItemView(string categoryName, List<UserItem> items)
    {
        if (items.Count == 0)
        {
            return Task.CompletedTask;
        }

        TitleBar.Create(InstantiateArea).Find<Text>()!.Value = categoryName;
        Views.Add(UserItemView.Create<UserItemView>(InstantiateArea));
        return Views[^1].Draw(items);
    }
}
