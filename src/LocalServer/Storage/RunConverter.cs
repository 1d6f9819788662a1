namespace Quillfen.LocalServer.Storage;

/// <summary>What a player is in the middle of. It holds records of the game as it was when it began.</summary>
public interface IRun
{
    /// <summary>Leaves it in a state that the rules end.</summary>
    void BreakOff();
}

/// <summary>
/// Reads a run member by member. One that no longer fits its class, because an update has changed that, breaks off the run and is no
/// damage to the file.
/// </summary>
public sealed class RunConverter<T> : JsonConverter<T> where T : class, IRun, new()
{
    public override bool CanWrite => false;

    public override T ReadJson(JsonReader reader, Type objectType, T? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var (run, isWhole) = (new T(), true);
        foreach (var member in JObject.Load(reader).Properties())
        {
            try
            {
                serializer.Populate(new JObject(member).CreateReader(), run);
            }
            catch (Exception failure)
            {
                Log.Warning("\"{0}\" of a {1} no longer fits: {2}", member.Name, typeof(T).Name, failure.Message);
                isWhole = false;
            }
        }

        if (!isWhole)
        {
            run.BreakOff();
        }

        return run;
    }

    public override void WriteJson(JsonWriter writer, T? value, JsonSerializer serializer) => throw new NotSupportedException();
}
