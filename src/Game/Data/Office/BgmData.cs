namespace Quillfen.Game.Office.Room;

/// <summary>A piece of music that the office can play.</summary>
public record BgmData(string BgmTitle, string BgmAddress);
