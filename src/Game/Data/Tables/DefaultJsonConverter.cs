namespace Quillfen.Game.Data;

/// <summary>
/// Put on each subclass that <see cref="FamilyConverter{TBase}"/> reads: it disables the inherited converter, so that the
/// subclass is read and written field by field instead of recursing into that converter.
/// </summary>
public sealed class DefaultJsonConverter : JsonConverter
{
    public override bool CanRead => false;

    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => throw new NotSupportedException();

    public override object ReadJson(
        JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
