using System.Globalization;

namespace Quillfen.Game.UI
{
    /// <summary>A row that shows how many the player has of each item that a screen needs.</summary>
    public sealed class UserItemView : Component
    {
        private readonly List<View.UserItemView> _instances = [];
        private Template? _temp;

        [Fill] public AssetReference UserItemBar { get; set; } = null!;
        [Fill] public SceneObject InstantiateArea { get; set; } = null!;

        /// <summary>Skips the character-specific items: hero pieces and sidekick hearts.</summary>
        public async Task Draw(IEnumerable<int> needItemIds)
        {
            _temp ??= await ResourceLoader.Load<Template>(UserItemBar, this);
            _instances.DestroyAndClear();
            await Task.WhenAll(needItemIds.Select(UserItem.Find)
                .Where(item => (item.Type & (ItemType.HeroPiece | ItemType.SidekickHeart)) == 0)
                .Select(CreateBar));
        }

        private Task CreateBar(UserItem item)
        {
            var bar = _temp!.Create<View.UserItemView>(InstantiateArea);
            _instances.Add(bar);
            return bar.Draw(item);
        }
    }
}

namespace Quillfen.Game.UI.View
{
    /// <summary>One item with the count that the player holds.</summary>
    public sealed class UserItemView : Component
    {
        private readonly SerialDisposable _holding = new();

        [Fill] public Image ItemIcon { get; set; } = null!;
        [Fill] public Text Num { get; set; } = null!;

        /// <summary>Follows the count from then on, such as behind the window that spends the item.</summary>
        public Task Draw(UserItem item) => Draw(item, item.ReactiveValue);

        /// <summary>Shows another count than the player's own.</summary>
        public Task Draw(UserItem item, int nowValue) => Draw(item, Observable.Return(nowValue));

        protected override void OnCreated() => _holding.AddTo(this);

        private Task Draw(UserItem item, Observable<int> count)
        {
            if (ItemMaster.Find(item.ItemId) is not { } master)
            {
                MissingData.Report<ItemMaster>(item.ItemId);
                return Task.CompletedTask;
            }

            _holding.Disposable = count.Subscribe(value => Num.Value = master.HavingLimitValue == ItemMaster.NOT_HAVE_LIMIT
                ? value.ToString("N0", CultureInfo.InvariantCulture)
                : $"{value:N0}/{master.HavingLimitValue:N0}");
            return UniUtility.SetFigure(ItemIcon, master.GetIconFilename(), this, neverUnload: true);
        }
    }
}
