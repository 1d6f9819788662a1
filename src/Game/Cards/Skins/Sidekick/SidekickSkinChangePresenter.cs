/*
 * Draws the sidekick first and then offers its skins; a tapped button changes the choice, which
 * redraws the picture. The window compares NowSkinId with the card's skin on closing.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>Previews a sidekick's skins.</summary>
public sealed class SidekickSkinChangePresenter : Component
{
    private SidekickSkinChoice _choice = null!;

    [Fill] public CharacterDicingImage Image { get; set; } = null!;
    [Fill] public SidekickSkinChangeButtonView ButtonList { get; set; } = null!;

    public int NowSkinId => _choice.SkinId.Value;

    public async Task Initialization(UserSidekickCard card)
    {
        // Set before the first await, so that NowSkinId can be read even if the window is closed
        // while the picture loads.
        _choice = new SidekickSkinChoice(card, CardSkinMaster.Find(card.StockId).Where(skin => skin.CardType == CardType.Sidekick));
        await Image.ShowSidekick(card);
        // ShowSidekick doesn't fail on a missing picture, so this test keeps skins from being
        // offered without a figure to wear them.
        if (Image.Pictures is not null)
        {
            ButtonList.CreateButtons(_choice);
            _choice.SkinId.Skip(1).Subscribe(skinId => Image.ShowSkin(skinId).Forget()).AddTo(this);
        }
    }
}
