namespace Quillfen.Game.Tutorial;

/// <summary>A tutorial page has ended.</summary>
/// <param name="TutorialCode">Identifies the tutorial.</param>
public sealed record EndTutorialMessage(string TutorialCode);
