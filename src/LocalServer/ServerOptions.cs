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
                "--port" => options with { Port = ReadNumber(value) },
                "--data" => options with { DataFile = value },
                "--content" => options with { Content = value },
                "--lifeline" => options with { Lifeline = ReadNumber(value) },
                _ => throw new ArgumentException($"'{arguments[i]}' is not known\n{Help}"),
            };
        }

        return options;
    }

    private static int ReadNumber(string value) =>
        ushort.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new ArgumentException($"'{value}' is no number from 0 to {ushort.MaxValue}\n{Help}");
}
