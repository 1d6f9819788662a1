using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quillfen.Engine.Workshop;

/// <summary>
/// The named sets of arguments with which previews and tests open a window. They lie beside its template, in
/// ADDRESS.cases.json; a window without that file has one case with no arguments.
/// </summary>
public sealed class SampleCases
{
    public const string Extension = ".cases.json";

    private readonly string _address;
    private readonly JObject _cases;

    private SampleCases(string address, JObject cases)
    {
        _address = address;
        _cases = cases;
    }

    /// <summary>In the order of the file; never empty.</summary>
    public IReadOnlyList<string> Names => [.. _cases.Properties().Select(sample => sample.Name)];

    public static SampleCases Of(TemplateFolder templates, string address)
    {
        var file = templates.FileOf(address) is { } template ? FileBeside(template) : null;
        return new SampleCases(address, File.Exists(file) ? Read(file) : new JObject { ["default"] = new JObject() });
    }

    public static string FileBeside(string template) => Path.ChangeExtension(template, Extension);

    /// <summary>The arguments of a case; without a name, those of the first.</summary>
    public JObject Arguments(string? name = null) =>
        _cases[name ?? Names[0]]?.DeepClone() as JObject
        ?? throw new InvalidDataException($"{_address} has no case \"{name}\", only {string.Join(", ", Names)}");

    private static JObject Read(string file)
    {
        var cases = Parse(file);
        return cases.HasValues && cases.PropertyValues().All(arguments => arguments is JObject)
            ? cases
            : throw new InvalidDataException($"{file}(1): named cases are expected, each an object of arguments");
    }

    private static JObject Parse(string file)
    {
        try
        {
            using var reader = new JsonTextReader(File.OpenText(file)) { DateParseHandling = DateParseHandling.None };
            return JObject.Load(reader, new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
        }
        catch (JsonReaderException failure)
        {
            throw new InvalidDataException($"{file}({failure.LineNumber}): {failure.Message}", failure);
        }
    }
}
