namespace Quillfen.Game.Quest;

/// <summary>A story switches an effect on the whole picture on or off.</summary>
public sealed record VellumVideoEffectMessage(string ClassName, bool IsOn);
