using System.Reflection;

namespace Quillfen.Packing.Bundles;

/// <summary>The versions that the server answers with. The client's is this project's own.</summary>
internal sealed record Versions
{
    public string Client { get; init; } = "";
    public int Master { get; init; }

    /// <summary>In UTC.</summary>
    public string Term { get; init; } = "";

    /// <exception cref="InvalidDataException">What is wrong with the file.</exception>
    public static Versions Read(Sources sources) => sources.Read<Versions>("versions.json") with { Client = ProjectVersion };

    private static string ProjectVersion =>
        Assembly.GetExecutingAssembly()
            .GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;
}
