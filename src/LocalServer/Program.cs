using System.Data.Common;
using Quillfen.LocalServer;

ServerOptions options;
try
{
    options = ServerOptions.Read(args);
}
catch (ArgumentException failure)
{
    Console.Error.WriteLine(failure.Message);
    return 2;
}

// The first line of the output is the address, and whoever has started the server reads no further.
Log.ToConsole = false;
Log.Written += line =>
{
    if (line.Level != LogLevel.Info)
    {
        Console.Error.WriteLine(line);
    }
};

try
{
    await using var server = await GameServer.Start(options);
    Console.WriteLine(server.Address);
    await server.WaitForEnd();
    return 0;
}
catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or DbException)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
