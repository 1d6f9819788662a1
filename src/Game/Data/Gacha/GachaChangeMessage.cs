namespace Quillfen.Game.Gacha;

/// <summary>The list of gachas was replaced.</summary>
public sealed class GachaChangeMessage;
