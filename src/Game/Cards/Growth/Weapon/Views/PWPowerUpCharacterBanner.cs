/*
 * Shows the hero's name and the weapon's present form from one card. The texts are set at once,
 * while the returned task ends when the pictures are loaded, so that a caller can wait for a
 * complete banner.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Whose weapon it is, by icon or by figure, and the form that it has now.</summary>
public sealed class PWPowerUpCharacterBanner : Component
{
    [Fill(Optional = true)] public HeroSimpleIconObject? HeroIconObject { get; set; }
    [Fill(Optional = true)] public CharacterDicingImage? Character { get; set; }
    [Fill] public Text HeroName { get; set; } = null!;
    [Fill] public Image FormIcon { get; set; } = null!;
    [Fill] public Text NowForm { get; set; } = null!;
    [Fill(Optional = true)] public Text? FormDescription { get; set; }

    public Task Draw(UserHeroCard card)
    {
        var form = card.ParallelWeapon.Form;
        HeroName.Value = card.Name;
        NowForm.Key = form.GetTextKey();
        FormDescription?.Value = FormInfoView.GetDescription(form);
        // Task.WhenAll rejects null tasks, so a template without the icon or the figure supplies a
        // finished task in its place.
        return Task.WhenAll(
            UniUtility.SetFigure(FormIcon, form.GetIconAddress(), this),
            HeroIconObject?.CreateIconAsync(card.CardId) ?? Task.CompletedTask,
            Character?.ShowForGrowth(card) ?? Task.CompletedTask);
    }
}
