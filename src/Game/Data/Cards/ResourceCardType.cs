namespace Quillfen.Game.Data;

/// <summary>The card type as resource addresses name it by its alias.</summary>
public enum ResourceCardType
{
    None = 0,

    [AliasName("_h")]
    Hero = 1,

    [AliasName("_s")]
    Sidekick = 2,
}
