/*
 * Tells the scene's window stack how a WindowMessage changes it.
 */
namespace Quillfen.Game.Framework;

public enum OpenWindowType
{
    OpenWindow = 0,
    CloseWindow = 1,
    OpenFrontWindow = 2,
    CloseAllWindow = 3,
}
