namespace Quillfen.Game.Data;

/// <summary>
/// Put on each member class of a family that <see cref="FamilyConverter{TBase}"/> reads: it declines, so that the
/// member itself is read and written field by field instead of entering the family's converter again.
/// </summary>
public sealed class DefaultJsonConverter : JsonConverter
{
    public override bool CanRead => false;

    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => throw new NotImplementedException();

    public override object ReadJson(
        JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotImplementedException();

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotImplementedException();
}
