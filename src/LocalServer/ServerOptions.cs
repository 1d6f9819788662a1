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
              [--lifeline PIPE]        end as soon as nobody holds this named pipe open
        """;

    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Null keeps the records in memory only.</summary>
    public string? DataFile { get; init; } = Path.Combine(Device.DataFolder, "server.db");

    public string Content { get; init; } = Path.Combine(".build", "content");

    public string? Lifeline { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>For a server inside a test or a preview; none for a real one.</summary>
    public ServerControls? Controls { get; init; }

    /// <exception cref="ArgumentException">The line can't be understood.</exception>
    public static ServerOptions Read(string[] arguments)
    {
        var options = new ServerOptions();
        for (var i = 0; i < arguments.Length; i += 2)
        {
            if (i + 1 == arguments.Length)
            {
                throw new ArgumentException($"{arguments[i]} needs a value\n{Help}");
            }

            var value = arguments[i + 1];
            options = arguments[i] switch
            {
                "--port" => options with { Port = ReadPort(value) },
                "--data" => options with { DataFile = value },
                "--content" => options with { Content = value },
                "--lifeline" => options with { Lifeline = value },
                _ => throw new ArgumentException($"'{arguments[i]}' is not known\n{Help}"),
            };
        }

        return options;
    }

    private static int ReadPort(string value) =>
        ushort.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var port)
            ? port
            : throw new ArgumentException($"'{value}' is no port\n{Help}");
}
