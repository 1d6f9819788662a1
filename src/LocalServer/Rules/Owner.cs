namespace Quillfen.LocalServer.Rules;

/// <summary>The owner of a support card, with the body and voice of their player character.</summary>
public sealed record Owner(int PlayerId, CardOwnerType Type, string Name, int BodyType = 1, int VoiceType = 1);
