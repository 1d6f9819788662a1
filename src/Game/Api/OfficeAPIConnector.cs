namespace Quillfen.Game.Office;

/// <summary>The requests about the office.</summary>
public static class OfficeAPIConnector
{
    public static Task LoadOffice() => APIServerConnector.Get("/api/office/get").Send();

    public static Task SaveOfficeWallpaper(string bgAddress, int roomId) => Save("/api/office/bg/save", roomId, "bg", bgAddress);

    public static Task SaveOfficeBgm(string bgmAddress, int roomId) => Save("/api/office/bgm/save", roomId, "bgm", bgmAddress);

    private static Task Save(string path, int roomId, string name, string address) =>
        APIServerConnector.Post(path, new() { ["roomId"] = roomId, [name] = address }).Send();
}
