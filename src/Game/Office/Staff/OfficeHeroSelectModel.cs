namespace Quillfen.Game.Office.CharacterSelect;

/// <summary>The staff while it is being chosen, in the order of choice.</summary>
public sealed class OfficeHeroSelectModel
{
    private readonly List<int> _heroes = UserOffice.Instance.Room?.GetStaffCardIds() ?? [];

    public IReadOnlyList<int> TempSelectHeroes => _heroes;

    public bool Exist(int cardId) => _heroes.Contains(cardId);

    /// <summary>Does nothing when every place is taken.</summary>
    public void AddHero(int cardId)
    {
        if (_heroes.Count < UserOfficeRoom.MaxStaff)
        {
            _heroes.Add(cardId);
        }
    }

    public void RemoveHero(int cardId) => _heroes.Remove(cardId);

    public Task SaveTempHeroes() => OfficeAPIConnector.SaveOfficeCharacter(_heroes, UserOffice.RoomId);
}

/// <summary>Whether a visitor may be shown: a preference of the device, written at once.</summary>
public sealed class OfficeHeroGuestSetting(UserOffice office)
{
    public bool IsDisplay => office.GetNowGuestSetting();

    public void Setting(bool isDisplay) => office.SaveNowGuestSetting(isDisplay ? 1 : 0);
}
