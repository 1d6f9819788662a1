using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>The texts of screens and of everything that isn't told elsewhere, a file for each room.</summary>
internal sealed class CommonTexts(TableSet tables, TableSources sources, Problems problems)
{
    public void AddAll()
    {
        foreach (var file in sources.Files("texts", "*.json").Where(file => !file.Contains("/lines/")))
        {
            foreach (var text in sources.Object(file).Properties())
            {
                if (text.Value is JValue { Value: string words })
                {
                    tables.Text(text.Name, words, text);
                }
                else
                {
                    problems.AddSlip(text, "a text is expected");
                }
            }
        }
    }
}
