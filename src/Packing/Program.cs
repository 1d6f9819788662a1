/*
 * Runs the command named by the first argument and answers with an exit code: 0 when it went
 * through, 1 for faults found, unreadable content or a wrong call. Check prints its faults to
 * standard output, while an InvalidDataException that ends a command goes to standard error.
 */
using Quillfen.Packing;
using Quillfen.Packing.Sheets;

const string Help = """
    pack                  makes .build/content, only what has changed
    check                 everything that is broken in content/, as "file(line): error"
    try NAME...           one character, place, thing, skill, mark, piece of music, effect or speaker, in .build/look
    sheets [NAME...]      contact sheets of everything, in .build/look
    """;

var sources = Sources.Find();
try
{
    switch (args.FirstOrDefault())
    {
        case "pack":
            PackCommand.Run(sources);
            return 0;
        case "check":
            var faults = PackCommand.Check(sources);
            foreach (string fault in faults)
            {
                Console.WriteLine(fault);
            }
            return faults.Count == 0 ? 0 : 1;
        // Without a name this case doesn't match, and the call ends in the help text with code 1.
        case "try" when args.Length > 1:
            foreach (string name in args[1..])
            {
                new LookCommands(sources).Try(name);
            }
            return 0;
        case "sheets":
            new LookCommands(sources).Sheets(args[1..]);
            return 0;
        default:
            Console.WriteLine(Help);
            return 1;
    }
}
// Slips of the pen in the content are told in a line each.
catch (InvalidDataException slips)
{
    Console.Error.WriteLine(slips.Message);
    return 1;
}
