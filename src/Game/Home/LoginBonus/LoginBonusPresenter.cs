/*
 * Builds the stamp card for a given day. Initialization creates the stamps, then marks them and
 * animates today's, and last writes the message with the rewards. The number of stamps follows
 * from the shop names in the text, not from the reward table.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.LoginBonus;

/// <summary>Draws a stamp for each shop of the street and tells today's rewards.</summary>
public sealed class LoginBonusPresenter : Component
{
    private readonly List<LoginBonusObjectView> _stamps = [];

    [Fill] public Template Stamp { get; set; } = null!;
    [Fill] public SceneObject StampArea { get; set; } = null!;
    [Fill] public Text BonusMessage { get; set; } = null!;

    /// <summary>Index 0 is day 1.</summary>
    public IReadOnlyList<LoginBonusObjectView> LoginBonusObjectViews => _stamps;

    public void Initialization(int day)
    {
        var table = LoginBonusMaster.GetLoginBonusTable();
        CreateStamps(table);
        DrawBonusObject(day);
        BonusMessage.Value = RewardObjects.ListAbove("UI_GOT_LOGIN_REWARD", table.GetValueOrDefault(day) ?? []);
    }

    private void CreateStamps(Dictionary<int, IEnumerable<Reward>> table)
    {
        foreach (var shop in GameText.Get("UI_LOGIN_BONUS_SHOPS").Split(' '))
        {
            var (stamp, day) = (Stamp.Create<LoginBonusObjectView>(StampArea), _stamps.Count + 1);
            // A day missing from the table gets a null reward, while a listed day needs at least
            // one for First.
            stamp.Draw(day, shop, table.GetValueOrDefault(day)?.First());
            _stamps.Add(stamp);
        }
    }

    private void DrawBonusObject(int day)
    {
        for (var index = 0; index < _stamps.Count; index++)
        {
            // On day 3, indexes 0 and 1 are marked as received and index 2 is animated below.
            _stamps[index].Set(isGot: index < day - 1);
        }

        // A day outside the card animates nothing.
        _stamps.ElementAtOrDefault(day - 1)?.PlayGetAnimation();
    }
}
