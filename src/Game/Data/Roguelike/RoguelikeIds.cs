namespace Quillfen.Game.Event.Roguelike;

/// <summary>There is one roguelike, and one event that leads to it.</summary>
public static class RoguelikeIds
{
    /// <summary>Sent with every request.</summary>
    public const int Unexplored = 1;

    /// <summary>The event to whose portal every run returns.</summary>
    public const int Event = 60;
}
