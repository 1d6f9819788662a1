using Quillfen.Game.PlayerMaking;

namespace Quillfen.Game.Option;

/// <summary>Holds the form for name, body, voice and gender, which does its own work.</summary>
public sealed class PlayerInfoWindow : WindowBase
{
    [Fill] public PlayerRegistration UserWindow { get; set; } = null!;
}
