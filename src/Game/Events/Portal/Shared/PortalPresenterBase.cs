/*
 * Draws from a PortalModelBase what the portals have in common. A derived presenter calls
 * DrawStage once its model exists; pictures, dates and missions come first, then the character
 * with a first line. The model picks the character once, so later taps change the line and the
 * face but not who speaks.
 */
using Quillfen.Game.Event;
using Quillfen.Game.Home;
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>What both portals show: place, logo, end dates, a speaking character and the event's missions.</summary>
public abstract class PortalPresenterBase : Component
{
    [Fill] public Image EventBanner { get; set; } = null!;
    [Fill] public Image BackGround { get; set; } = null!;
    [Fill] public Button BackButton { get; set; } = null!;
    [Fill] public Button MissionButton { get; set; } = null!;
    [Fill] public Button SerifButton { get; set; } = null!;
    [Fill] public MissionChecker MissionChecker { get; set; } = null!;
    [Fill] public SerifView SerifView { get; set; } = null!;
    [Fill] public CharacterPositionBoard CharacterPositionBoard { get; set; } = null!;
    [Fill] public SceneObject TermViewArea { get; set; } = null!;
    [Fill] public Template TermView { get; set; } = null!;

    /// <summary>
    /// A derived class that overrides this must call the base, or the back button stays unbound.
    /// </summary>
    protected override void OnCreated() => OnLeave(BackButton, () => WindowMessage.CreateDestroyWindowMessage(SceneName).Publish());

    /// <summary>Binds a button that leads to another screen; the character stops talking first.</summary>
    protected void OnLeave(Button button, Action leave) => button.OnTap(this, () =>
    {
        Audio.StopVoice();
        leave();
    });

    /// <param name="isBack">The player returns from somewhere, and is not greeted aloud.</param>
    protected async Task DrawStage(PortalModelBase model, bool isBack)
    {
        var info = model.PortalInfo;
        DrawPicture(EventBanner, info.LogoAddress);
        DrawPicture(BackGround, info.BackGroundAddress);
        DrawTime(info.EventPortalDisplayTerms);
        MissionButton.Object.ActiveSelf = info.MissionGroupIds.Count > 0; // No groups would mean all missions.
        OnLeave(MissionButton, () => model.OpenMission(SceneName));
        MissionChecker.SetMissionGroupIds(info.MissionGroupIds, redraw: true);
        SerifView.Object.ActiveSelf = model.NowViewEntity is not null;
        if (model.NowViewEntity is { } character)
        {
            // UpdateVoice changes the face on the board which DrawCharacter fills, so the figure
            // comes first. The tap is bound last, when the first line has been set up.
            await DrawCharacter(character);
            await UpdateVoice(character, isBack);
            // A tap asks for the voice, so it is heard even by a player who came back and was not
            // greeted.
            SerifButton.OnTap(this, () => UpdateVoice(character, isBack: false));
        }
    }

    private void DrawPicture(Image image, string address)
    {
        // Without an address the image keeps the picture it has.
        if (address.Length > 0)
        {
            ResourceLoader.AsyncSpriteLoad(image, address, this);
        }
    }

    private void DrawTime(List<PortalDisplayTerm> terms)
    {
        // Views are added and none is removed, so drawing a second time would list each date
        // twice.
        foreach (var term in terms)
        {
            TermView.Create<EventPortalTermView>(TermViewArea).Draw(term.GetTitleName(), term.EndAt);
        }
    }

    private Task DrawCharacter(PortalCharacterViewEntity character) => CharacterPositionBoard.DrawEventPortalCharacter(
        character.StockId, character.CardType, character.SkinId, character.VisualType, character.GetFigureAddress());

    private async Task UpdateVoice(PortalCharacterViewEntity character, bool isBack)
    {
        var serif = character.GetRandomSerif();
        SerifView.SetText(character.CharacterName, serif.SerifTextKey ?? "");
        await CharacterPositionBoard.ChangeFaceType(serif.FacePrefix);
        // The object may have been switched off while the face was loading; the line then stays
        // silent.
        if (!isBack && Object.IsActive)
        {
            Audio.PlayVoiceOrStop(serif.VoiceFilename);
        }
    }
}
