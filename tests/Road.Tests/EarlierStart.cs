namespace Quillfen.Tests;

/// <summary>Leaves what an earlier start leaves on the device: the downloads, a player and the accepted terms.</summary>
internal static class EarlierStart
{
    public static async Task Play()
    {
        await StatusAPIConnector.SystemVersion();
        var files = await FileDownloader.GetDownloadList();
        await Task.WhenAll(files.Select(file => file.DownloadAndSave()));
        MasterDataLoader.UpdateLocalCatalog();
        TextBundle.UpdateLocalCatalog();
        await UserAPIConnector.RegistUser(new UserProfile("こはる", BodyType.HumanFemale, VoiceType.A, Gender.Female));
        VersionHolder.SetTermSignedDate();
    }
}
