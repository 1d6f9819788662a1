namespace Quillfen.Game.Data;

/// <summary>The card type in resource addresses, where it is written as its alias.</summary>
public enum ResourceCardType
{
    None = 0,

    [AliasName("_h")]
    Hero = 1,

    [AliasName("_s")]
    Sidekick = 2,
}
