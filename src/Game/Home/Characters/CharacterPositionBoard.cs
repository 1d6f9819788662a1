/*
 * Places a character's figure by its card and then loads it into the dicing image. The home
 * carousel uses DrawHomeCharacter, which looks the id up among the heroes or the sidekicks, while
 * the event portal passes the figure's address directly. Both end in SetFigure, which sets
 * IsDrawn; ChangeFaceType later reloads the same figure with another face and leaves that flag
 * alone.
 */
namespace Quillfen.Game.Home;

/// <summary>One character's figure, positioned by the screen's position table.</summary>
public sealed class CharacterPositionBoard : Component
{
    private const string Owner = "Main_Menu";
    private const string StillVisualType = "2";

    [Fill] public CharacterDicingImage CharacterDicingImage { get; set; } = null!;

    /// <summary>True once the figure has loaded; it is drawn only once.</summary>
    public bool IsDrawn { get; private set; }

    public Task DrawHomeCharacter(int id, bool hero)
    {
        if (hero && UserHeroCard.FindInAnyRank(id) is { } card)
        {
            CardPositionMaster.SetRectParameter(card, DisplayType.Home, CharacterDicingImage.Place);
            return SetFigure(card.GetFigureFilename(), 0);
        }

        if (!hero && UserSidekickCard.FindInAnyRank(id) is { } sidekick)
        {
            CardPositionMaster.SetRectParameter(sidekick, DisplayType.Home, CharacterDicingImage.Place);
            return SetFigure(sidekick.GetFigureFilename(), 0);
        }

        // Without a matching card nothing is drawn and IsDrawn stays false.
        return Task.CompletedTask;
    }

    public Task DrawEventPortalCharacter(int stockId, CardType cardType, int skinId, VisualType visualType, string address)
    {
        CardPositionMaster.SetRectParameter(
            stockId, cardType, skinId, visualType, DisplayType.EventPortal, CharacterDicingImage.Place);
        return SetFigure(address, skinId);
    }

    /// <summary>Changes the shown figure's face. Has no effect on still images.</summary>
    public Task ChangeFaceType(string? facePrefix)
    {
        var pattern = CharacterDicingImage.GetPattern();
        // Without loaded pictures there is no face to change; a null prefix is passed on as an
        // empty one.
        return CharacterDicingImage.Pictures is null || pattern.VisualType == StillVisualType
            ? Task.CompletedTask
            : CharacterDicingImage.SetFigure(
                ResourceAddressBuilder.GetFigureFilename(pattern), facePrefix ?? "", pattern.SkinNo, Owner);
    }

    private async Task SetFigure(string address, int skinId)
    {
        await CharacterDicingImage.SetFigure(address, "", skinId, Owner);
        // Set after the wait, so a load that throws leaves it false and the carousel tries again
        // when this character next comes near.
        IsDrawn = true;
    }
}
