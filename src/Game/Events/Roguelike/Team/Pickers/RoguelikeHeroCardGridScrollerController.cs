using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The grid of a run's hero picker. Its rows are the usual ones: a run favours no heroes, so they draw no bonus marks.</summary>
public sealed class RoguelikeHeroCardGridScrollerController : HeroCardGridScrollerController
{
    public RogueSaveData? SaveData { get; set; }
}
