namespace Quillfen.Game.Character.Detail;

/// <summary>A card's name and stars.</summary>
public abstract class CharacterDetailNameBarPresenter : Component
{
    [Fill] public Text Name { get; set; } = null!;
    [Fill] public Stars StarArea { get; set; } = null!;

    public abstract Task Draw(ICard card);

    /// <param name="places">How many stars there are, lit or not.</param>
    protected void DrawName(string name, int rarity, int places)
    {
        Name.Value = name;
        StarArea.Count = rarity;
        StarArea.Of = places;
    }
}
