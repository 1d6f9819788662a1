namespace Quillfen.Game.Character;

/// <summary>Ids that the player has touched, kept on the device. Each instance holds its own copy and saves it whole.</summary>
public abstract class SeenList(string key)
{
    protected List<int> Ids { get; } = RememberedList.Load<int>(key, "A list of seen marks could not be read");

    public void Save()
    {
        RememberedList.Save(key, Ids);
        Preferences.Flush();
    }
}
