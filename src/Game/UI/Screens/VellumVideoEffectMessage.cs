namespace Quillfen.Game.Quest;

/// <summary>A scenario turns a full-screen effect on or off.</summary>
public sealed record VellumVideoEffectMessage(string ClassName, bool IsOn);
