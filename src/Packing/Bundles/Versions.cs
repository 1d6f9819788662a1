using System.Reflection;

namespace Quillfen.Packing.Bundles;

/// <summary>The versions that the server answers with. The client's is this project's own.</summary>
public sealed record Versions(string Client, int Master, string Term)
{
    public static Versions Read(Sources sources) =>
        Sources.Json<Versions>(sources.In("versions.json")) with { Client = ProjectVersion };

    private static string ProjectVersion =>
        Assembly.GetExecutingAssembly()
            .GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;
}
