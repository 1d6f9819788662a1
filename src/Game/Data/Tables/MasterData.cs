namespace Quillfen.Game.Data;

/// <summary>A row of a master table: downloaded, read-only game data.</summary>
public abstract class MasterData<TKey, TRecord> : ServerData<TKey, TRecord>
    where TKey : notnull
    where TRecord : MasterData<TKey, TRecord>
{
    public static string MasterDataFileName { get; protected set; } = "";
}
