namespace Quillfen.Game.Data;

/// <summary>A source of JSON text.</summary>
public interface IJSONLoader
{
    Task LoadJSON();

    string ToString();
}
