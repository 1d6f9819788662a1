using System.Globalization;

namespace Quillfen.LocalServer;

/// <summary>What the command line asks for.</summary>
public sealed record ServerOptions
{
    public const string Help = """
        ./run --server                 start the game server alone; its first line is its address
              [--port NUMBER]          a free port otherwise
              [--data FILE]            where the players' records are kept
              [--content FOLDER]       the packed content (.build/content)
              [--lifeline NUMBER]      end when this pipe, a file descriptor, is closed at its other end
        """;

    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Null keeps the records in memory only.</summary>
    public string? DataFile { get; init; } = Path.Combine(Device.DataFolder, "server.db");

    public string Content { get; init; } = Path.Combine(".build", "content");

    /// <summary>The file descriptor of a pipe.</summary>
    public int? Lifeline { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>For a server inside a test or a preview; none for a real one.</summary>
    public ServerControls? Controls { get; init; }

    /// <exception cref="ArgumentException">The line can't be understood.</exception>
    public static ServerOptions Read(string[] arguments) => Line.Read(new ServerOptions(), arguments);

    private static CommandLine<ServerOptions> Line { get; } = new(Help, new Dictionary<string, Func<ServerOptions, string, ServerOptions>>
    {
        ["--port"] = (options, value) => options with { Port = ReadNumber(value) },
        ["--data"] = (options, value) => options with { DataFile = value },
        ["--content"] = (options, value) => options with { Content = value },
        ["--lifeline"] = (options, value) => options with { Lifeline = ReadNumber(value) },
    });

    private static int ReadNumber(string value) =>
        ushort.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"it is no number from 0 to {ushort.MaxValue}");
}
