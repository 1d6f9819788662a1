/*
 * Shows one exchangeable character as a row whose button opens the confirmation for it. DrawBanner
 * must come first, since Redraw relies on the character it stores.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Gacha;

/// <summary>One character on offer, with its price in draws.</summary>
public sealed class GachaCharacterExchangeBanner : Component
{
    private GachaLimitCharacter _character = null!;

    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text CharacterName { get; set; } = null!;
    [Fill] public Text PriceNum { get; set; } = null!;
    [Fill] public RewardDrawer RewardDrawer { get; set; } = null!;

    /// <summary>The mark of a character that the player owns.</summary>
    [Fill] public SceneObject IsContracted { get; set; } = null!;

    public async Task DrawBanner(GachaLimitCharacter character)
    {
        _character = character;
        Button.OnTap(this, () => WindowMessage.CreateGachaCharacterExchangeConfirmWindow(SceneName, character).Publish());
        // The icon drawer is set up before Redraw draws into it.
        await RewardDrawer.SetInstance();
        Redraw();
    }

    /// <summary>
    /// Ownership is asked anew on each call, so the mark appears on a row that already stands once
    /// the character has been gained.
    /// </summary>
    public void Redraw()
    {
        RewardDrawer.DrawIcon(_character, isDrawValue: false);
        CharacterName.Value = _character.GetName();
        PriceNum.SetNumber(_character.Price);
        IsContracted.ActiveSelf = _character.IsOwned();
    }
}
