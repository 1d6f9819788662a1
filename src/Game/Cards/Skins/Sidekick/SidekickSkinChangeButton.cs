/*
 * Sets up a button that writes its skin id into the shared choice when tapped, and is drawn as
 * chosen while that id is its own. The label counts places, not ids: a skin with id 5 at index 2
 * is numbered 3.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>One skin of a sidekick.</summary>
public sealed class SidekickSkinChangeButton : SkinButton
{
    /// <param name="index">The skin's place in the choice.</param>
    public void InitButton(SidekickSkinChoice choice, int index)
    {
        var skin = choice.Skins[index];
        DrawNumber(index + 1);
        DrawNotice(SkinTouchedCharacterChecker.OfSidekick(choice.StockId), skin.GroupId);
        choice.SkinId.Subscribe(skinId => DrawChosen(skinId == skin.SkinId)).AddTo(this);
        Button.OnTap(this, () =>
        {
            choice.SkinId.Value = skin.SkinId;
            // A new checker is made at the tap because Save writes the whole list: one kept from
            // InitButton would lack the groups that other buttons have marked since.
            MarkSeen(SkinTouchedCharacterChecker.OfSidekick(choice.StockId), skin.GroupId);
        });
    }
}
