/*
 * Starts the server with the options from the command line, prints its address and waits for its
 * end, with exit code 0 for a normal end, 2 for bad arguments and 1 for the failures caught below.
 */
using System.Data.Common;
using Quillfen.LocalServer;
using Quillfen.LocalServer.Storage;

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

try
{
    // Disposed on leaving this block, before a catch below runs.
    await using var server = await GameServer.Start(options);
    if (options.Lifeline is { } pipe)
    {
        server.EndWith(pipe);
    }

    // The first line of the output is the address, and whoever has started the server reads no further.
    Console.WriteLine(server.Address);
    await server.WaitForEnd();
    return 0;
}
catch (DbException failure)
{
    var reason = StoreFailure.IsFullDisk(failure, options.DataFile) ? "the disk is full" : failure.Message;
    Console.Error.WriteLine($"The server cannot use its records in {Path.GetFullPath(options.DataFile!)}: {reason}");
    return 1;
}
catch (Exception failure) when (failure is DamagedRecordException or StartException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
