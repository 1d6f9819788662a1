namespace Quillfen.LocalServer.Storage;

/// <summary>A player's records of one kind.</summary>
public interface IRecords
{
    /// <summary>Their key in the client's data.</summary>
    string Name { get; }

    /// <summary>All of them, as a login brings them.</summary>
    JToken Whole { get; }

    /// <summary>What the response to the current request tells of them; null for nothing.</summary>
    JToken? News { get; }

    /// <summary>Stores what has changed.</summary>
    /// <returns>False when nothing has.</returns>
    bool Write();

    /// <exception cref="DamagedRecordException">One can't be read.</exception>
    void ReadAll();
}
