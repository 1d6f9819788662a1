namespace Quillfen.Game.Tutorial;

/// <summary>A page of an explanation has ended.</summary>
/// <param name="TutorialCode">Names the explanation.</param>
public sealed record EndTutorialMessage(string TutorialCode);
