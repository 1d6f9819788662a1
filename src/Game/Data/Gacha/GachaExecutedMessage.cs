namespace Quillfen.Game.Gacha;

/// <summary>The server has accepted a draw.</summary>
public sealed class GachaExecutedMessage;
