/*
 * Common ground of the office tests: it brings the player into the room and reads the figures
 * there. GoHome logs in and stops at the home screen, and Enter goes on into the office, so
 * changes to Room belong between the two.
 */
using Quillfen.Game.Office.Spine;
using Quillfen.Game.Tutorial;

namespace Quillfen.Tests;

/// <summary>The office, entered from the home as the grown player.</summary>
public abstract class OfficeScreenTest : PlayerTest
{
    protected const int Coin = 20;
    protected const string Collect = "/api/office/time/reward", Buy = "/api/office/product/buy";

    private protected OfficeScreenTest() { }

    protected static UserOfficeRoom Room => UserOffice.Instance.Room!;

    /// <summary>From front to back.</summary>
    protected List<OfficeSpineTouchObject> Figures =>
        [.. Driver.FindAll<OfficeSpineTouchObject>().OrderBy(figure => figure.Place.Position.Y)];

    protected List<OfficeSpineCharacter> Characters =>
        Figures.ConvertAll(figure => figure.SpineTouchModel!.SpineViewModel.OfficeSpineCharacter);

    protected static bool HasSeen(TutorialType tutorial) => UserProfile.Instance!.TutorialFlags.HasFlag(tutorial);

    /// <summary>Whatever day it is, no event's visitor has come.</summary>
    protected void GoHome(string? changes = null)
    {
        // Must come before StartHome, which would otherwise log in by itself and without these
        // changes.
        Start(changes: changes);
        StartHome();
        Room.EventRoomCharacters = null;
    }

    protected void Enter(string? changes = null)
    {
        GoHome(changes);
        TapAndSettle("OfficeButton");
    }

    /// <summary>
    /// Looks first whether the entry is visible, because a tap on "MenuButton" while the menu is
    /// open would close it.
    /// </summary>
    protected void OpenEntry(string button)
    {
        if (!Driver.Sees(button))
        {
            TapAndSettle("MenuButton");
        }

        TapAndSettle(button);
    }
}
