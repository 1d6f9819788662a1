using Quillfen.Game.Event;
using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Game.Questselect;

/// <param name="history">As fetched when the portal opened; null when there is none or the request was given up.</param>
public sealed class RoguePortalModel(RoguePortalInfo info, RoguePlayHistory? history) : PortalModelBase(info)
{
    public RoguePlayHistory History { get; } = history ?? new();

    /// <summary>A run that the event's end has overtaken does not count.</summary>
    public bool IsPlaying => History is { IsPlaying: true, IsEnded: false };

    public bool HasCrown => history?.HighScoreIsMax == true;
}
