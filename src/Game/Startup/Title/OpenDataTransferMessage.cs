namespace Quillfen.Game.Title;

/// <summary>Asks the title to show its data transfer popup.</summary>
public sealed record OpenDataTransferMessage;
