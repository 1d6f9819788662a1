namespace Quillfen.Game.Questselect;

/// <summary>The button of an event's portal behind which a chapter lies. Only Main, Free and SpecialQuest open chapters.</summary>
public enum PortalButtonType
{
    Main = 0,
    Free = 1,
    Sales = 2,
    SpecialQuest = 3,
    Other = 4,
}
