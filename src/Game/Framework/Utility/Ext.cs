/*
 * Resolves enum values to the names in their AliasNameAttribute, through a dictionary per enum
 * type that reflection fills on first use, and offers a guard that passes a value through or
 * throws.
 */
using System.Reflection;

namespace Quillfen.Game.Framework;

public static class Ext
{
    /// <exception cref="ArgumentException">The value has no alias.</exception>
    public static string ToAliasName<T>(this T value) where T : struct, Enum => Aliases<T>.Find(value);

    /// <summary>
    /// The caller builds the exception even when the predicate is false and nothing is thrown.
    /// </summary>
    public static T ThrowIf<T>(this T value, Func<T, bool> predicate, Exception error) =>
        predicate(value) ? throw error : value;

    // Addresses are built for every icon of a list, so reflection runs once for each enumeration.
    private static class Aliases<T> where T : struct, Enum
    {
        private static readonly Dictionary<T, string> Names = Read();

        public static string Find(T value) =>
            Names.TryGetValue(value, out var name) ? name : throw new ArgumentException("属性が設定されていません。");

        private static Dictionary<T, string> Read()
        {
            var names = new Dictionary<T, string>();
            foreach (var field in typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static))
            {
                // Members without the attribute get no entry, which is what makes Find throw for
                // them.
                if (field.GetCustomAttribute<AliasNameAttribute>() is { } alias)
                {
                    names[(T)field.GetValue(null)!] = alias.AliasName;
                }
            }

            return names;
        }
    }
}
