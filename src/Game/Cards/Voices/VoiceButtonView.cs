/*
 * Fills an area with one button per voice of a card, and shows or hides the whole list without
 * rebuilding it.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>The list of a character's voices; those that are not unlocked yet can't be tapped.</summary>
public sealed class VoiceButtonView : Component
{
    [Fill] public Template VoiceButton { get; set; } = null!;
    [Fill] public SceneObject ButtonArea { get; set; } = null!;

    public bool IsOpened => Object.ActiveSelf;

    /// <summary>
    /// Counts the buttons made so far, so it is true until SetCharacter has run.
    /// </summary>
    public bool VoiceFileIsEmpty => ButtonArea.Children.Count == 0;

    public void SetCharacter(UserHeroCard hero) => CreateButtons(hero, hero.StockId, ResourceCardType.Hero);

    public void SetCharacter(UserSidekickCard sidekick) => CreateButtons(sidekick, sidekick.StockId, ResourceCardType.Sidekick);

    public void OpenVoiceButtonView() => Object.ActiveSelf = true;

    public void Close() => Object.ActiveSelf = false;

    /// <summary>
    /// Adds to the buttons already there, so calling SetCharacter twice would list both cards'
    /// voices.
    /// </summary>
    private void CreateButtons(ICard card, int stockId, ResourceCardType cardType)
    {
        foreach (var voice in VoiceMaster.GetCardVoices(stockId, cardType))
        {
            VoiceButton.Create<PlayVoiceSelectable>(ButtonArea).Draw(voice, card);
        }
    }
}
