namespace Quillfen.Game.Title;

/// <summary>Asks the title to log in again: the player has accepted new terms or restored the account.</summary>
public sealed class LoginStartMessage;
