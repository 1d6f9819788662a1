using System.Reflection;
using Quillfen.Utility;

namespace Quillfen.Packing.Bundles;

/// <summary>The versions that the server answers with. The client's is this project's own.</summary>
public sealed record Versions
{
    public string Client { get; init; } = "";
    public int Master { get; init; }

    /// <summary>In UTC.</summary>
    public string Term { get; init; } = "";

    /// <exception cref="InvalidDataException">What is wrong with the file.</exception>
    public static Versions Read(Sources sources)
    {
        var versions = sources.Read<Versions>("versions.json") with { Client = ProjectVersion };
        return WallClock.ParseDateString(versions.Term) is not null ? versions
            : throw new InvalidDataException($"content/versions.json(1): the \"term\" is no time like 2026-01-01 00:00:00: \"{versions.Term}\"");
    }

    private static string ProjectVersion =>
        Assembly.GetExecutingAssembly()
            .GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;
}
