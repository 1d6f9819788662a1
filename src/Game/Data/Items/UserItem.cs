using Quillfen.Game.Office.Room;

namespace Quillfen.Game.Data;

/// <summary>How many of an item the player holds.</summary>
public class UserItem : UserData<int, UserItem, ItemMaster>
{
    public UserItem()
    {
    }

    public UserItem(int itemId) => ItemId = itemId;

    [JsonProperty("itemId")]
    public int ItemId { get; set; }

    [JsonProperty("value")]
    public int Value
    {
        get => ReactiveValue.Value;
        set => ReactiveValue.Value = value;
    }

    public ReactiveProperty<int> ReactiveValue { get; } = new(0);

    /// <summary>Made by <see cref="Find"/>: the server has not told of this item, so the player has never had it.</summary>
    public bool IsPlaceholder { get; private set; }

    /// <summary>Null for an item that was taken out of the game: no list shows it, so the log names it.</summary>
    public override ItemMaster? Master => base.Master ?? (IsPlaceholder ? null : MissingData.Report<ItemMaster>(ItemId));

    public string Name => Master?.Name ?? "";

    public string ResourceName => Master?.ResourceName ?? "";

    public string Description => Master?.Description ?? "";

    public int Rarity => Master?.Rarity ?? 0;

    public ItemType Type => Master?.Type ?? ItemType.None;

    /// <summary>
    /// The player's entry, created on demand with a count of 0, so that subscribers are notified when the
    /// item arrives.
    /// </summary>
    public static new UserItem Find(int itemId)
    {
        if (Datas.TryGetValue(itemId, out var item))
        {
            return item;
        }

        return Datas[itemId] = new UserItem(itemId) { IsPlaceholder = true };
    }

    public static new void Load(string json) => Reload(json, true);

    /// <summary>Merges counts into the existing entries, so that their subscribers are notified.</summary>
    public static new void Reload(string json, bool reload)
    {
        var items = ReadTable(json);
        if (reload)
        {
            Datas = [];
        }

        foreach (var (itemId, item) in items)
        {
            if (Datas.TryGetValue(itemId, out var known))
            {
                known.Update(item);
            }
            else
            {
                Datas[itemId] = item;
            }
        }
    }

    public static bool IsHaving(int itemId, bool checkOnlyUsed = false) => Find(itemId).Value > 0;

    /// <summary>The player's sparks, paid and free together.</summary>
    public static int CountEther() => Find(ItemIds.Ether).Value + Find(ItemIds.FreeEther).Value;

    public static List<UserItem> GetOwnSkillLearnItems() =>
        [.. Datas.Values.Where(item => item.Value > 0 && item.Type.HasFlag(ItemType.SkillLearnItem))];

    /// <summary>The held items that teach a skill which isn't among those given.</summary>
    public static List<UserItem> GetOwnSkillLearnItemsWithoutLearned(IReadOnlyCollection<int> skillIds) =>
        GetOwnSkillLearnItems().FindAll(item =>
            item.Master?.GetLearnEquipId() is { } skillId and not 0 && !skillIds.Contains(skillId));

    /// <summary>The music unlocked by the items that the player owns.</summary>
    public static List<BgmData> GetPlayableBgmData() =>
        [.. HeldMasters().Select(item => item.GetBGMInformation()).Where(effect => effect is not null)
            .Select(effect => new BgmData(effect!.BGMTitle, effect.BGMAddress))];

    /// <summary>The wallpapers that the player owns.</summary>
    public static List<BackGroundData> GetPlayableBgData() =>
        [.. HeldMasters().Select(item => item.GetWallpaperInformation()).Where(effect => effect is not null)
            .Select(effect => new BackGroundData(effect!.WallpaperTitle, effect.WallpaperAddress))];

    public override int GetKey() => ItemId;

    /// <summary>Copies the count from another entry.</summary>
    public UserItem Update(UserItem item)
    {
        IsPlaceholder = false;
        Value = item.Value;
        return this;
    }

    private static IEnumerable<ItemMaster> HeldMasters() =>
        Datas.Values.Where(item => item.Value > 0).Select(item => item.Master).OfType<ItemMaster>();
}
