namespace Quillfen.Game.Home;

/// <summary>One character's figure, placed as the screen's table of places says.</summary>
public sealed class CharacterPositionBoard : Component
{
    private const string Owner = "Main_Menu";
    private const string StillVisualType = "2";

    [Fill]
    public CharacterDicingImage CharacterDicingImage { get; set; } = null!;

    /// <summary>A figure has been loaded; it is never drawn again.</summary>
    public bool IsDrawn { get; private set; }

    public Task DrawHomeCharacter(int id, bool hero)
    {
        if (hero ? UserHeroCard.Find(id) is not { } : UserSidekickCard.Find(id) is not { })
        {
            return Task.CompletedTask;
        }

        if (hero)
        {
            var card = UserHeroCard.Find(id)!;
            Put(CardPositionMaster.FindPositionInfo(card.StockId, CardType.Hero, 0, card.VisualType, DisplayType.Home));
            return SetFigure(card.GetFigureFilename(), 0);
        }

        var sidekick = UserSidekickCard.Find(id)!;
        var visual = sidekick.Rarity < 5 ? VisualType.Stand : VisualType.Still;
        Put(CardPositionMaster.FindPositionInfo(sidekick.StockId, CardType.Sidekick, 0, visual, DisplayType.Home));
        return SetFigure(sidekick.GetFigureFilename(), 0);
    }

    public Task DrawEventPortalCharacter(int stockId, CardType cardType, int skinId, VisualType visualType, string address)
    {
        Put(CardPositionMaster.FindPositionInfo(stockId, cardType, skinId, visualType, DisplayType.EventPortal));
        return SetFigure(address, skinId);
    }

    /// <summary>Another face for the figure that is shown. Still pictures keep theirs.</summary>
    public Task ChangeFaceType(string? facePrefix)
    {
        var pattern = CharacterDicingImage.GetPattern();
        return CharacterDicingImage.Pictures is null || pattern.VisualType == StillVisualType
            ? Task.CompletedTask
            : CharacterDicingImage.SetFigure(
                ResourceAddressBuilder.GetFigureFilename(pattern), facePrefix ?? "", pattern.SkinNo, Owner);
    }

    private async Task SetFigure(string address, int skinId)
    {
        await CharacterDicingImage.SetFigure(address, "", skinId, Owner);
        IsDrawn = true;
    }

    private void Put(CardPositionMaster? position)
    {
        if (position is null)
        {
            Log.Warning("not found position master.");
            return;
        }

        CharacterDicingImage.Place.Scale = new Vector2(position.Scale);
        CharacterDicingImage.Place.Position = position.GetPositionVector();
    }
}
