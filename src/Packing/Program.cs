using Quillfen.Packing;

const string Help = """
    pack                  makes .build/content, only what has changed
    """;

var sources = Sources.Find(Environment.CurrentDirectory);
try
{
    switch (args.FirstOrDefault())
    {
        case "pack":
            PackCommand.Run(sources);
            return 0;
        default:
            Console.WriteLine(Help);
            return 1;
    }
}
// A slip of the pen in the content is told in one line.
catch (Exception e) when (Slip(e) is { } slip)
{
    Console.Error.WriteLine(slip.Message);
    return 1;
}

static InvalidDataException? Slip(Exception e) => e switch
{
    InvalidDataException slip => slip,
    AggregateException all => all.InnerExceptions.Select(Slip).FirstOrDefault(s => s != null),
    _ => null,
};
