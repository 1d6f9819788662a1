using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>Reads a line of "--name value" pairs into a program's options.</summary>
/// <typeparam name="T">The options' record.</typeparam>
/// <param name="help">Follows each complaint.</param>
/// <param name="known">What each name does with its value. It may refuse one by a <see cref="FormatException"/>.</param>
public sealed class CommandLine<T>(string help, IReadOnlyDictionary<string, Func<T, string, T>> known)
{
    /// <exception cref="ArgumentException">The line can't be understood.</exception>
    public T Read(T options, string[] arguments)
    {
        for (var i = 0; i < arguments.Length; i += 2)
        {
            var read = known.GetValueOrDefault(arguments[i]) ?? throw Complain($"'{arguments[i]}' is not known");
            var value = i + 1 < arguments.Length ? arguments[i + 1] : throw Complain($"{arguments[i]} needs a value");
            try
            {
                options = read(options, value);
            }
            catch (Exception failure) when (failure is FormatException or JsonException)
            {
                throw Complain($"{arguments[i]} can't be '{value}': {failure.Message}");
            }
        }

        return options;
    }

    private ArgumentException Complain(string what) => new($"{what}\n{help}");
}
