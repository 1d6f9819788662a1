namespace Quillfen.LocalServer.Rules;

/// <summary>The owner of a support card, with the body and voice of their player character.</summary>
public sealed record Owner(
    int PlayerId, CardOwnerType Type, string Name, BodyType BodyType = BodyType.HumanMale, VoiceType VoiceType = VoiceType.A);
