namespace Quillfen.Game.Data;

/// <summary>JSON from one of the client's own files; empty when there is no such file.</summary>
public sealed class JSONFileLoader(FilePath filePath) : IJSONLoader
{
    private string _text = "";

    public async Task LoadJSON() => _text = await Workers.Run(() => FileOperator.Load(filePath) ?? "");

    public override string ToString() => _text;
}
