namespace Quillfen.Game.Data;

/// <summary>The records of a new day have arrived: what was used up may be there again.</summary>
public sealed record NewDayMessage;
