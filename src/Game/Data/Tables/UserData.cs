namespace Quillfen.Game.Data;

/// <summary>A record of what the player owns or did, merged from the server's responses.</summary>
public abstract class UserData<TKey, TRecord> : ServerData<TKey, TRecord>
    where TKey : notnull
    where TRecord : UserData<TKey, TRecord>;

/// <summary>A player's record whose key is also the key of a master row.</summary>
public abstract class UserData<TKey, TRecord, TMaster> : ServerData<TKey, TRecord>
    where TKey : notnull
    where TRecord : UserData<TKey, TRecord, TMaster>
    where TMaster : ServerData<TKey, TMaster>
{
    /// <summary>The master row of this record's key, or null; looked up at every access.</summary>
    public virtual TMaster? Master => ServerData<TKey, TMaster>.Find(GetKey());
}
