/*
 * Holds the selected language; its enum member names double as bundle keys and language file
 * names.
 */
namespace Quillfen.Game.Framework;

public static class LocalizeSetting
{
    public enum LanguageEnum
    {
        Japanese = 0,
        English = 1,
        ChineseSimplified = 2,
        ChineseTraditional = 3,
    }

    public static LanguageEnum Language { get; set; } = LanguageEnum.Japanese;
}
