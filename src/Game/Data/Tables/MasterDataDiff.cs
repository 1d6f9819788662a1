/*
 * Collects the entries that MasterDataInfo.CheckUpdateMaster finds outdated and turns them into
 * downloads.
 */
namespace Quillfen.Game.Data;

/// <summary>The master files to download.</summary>
public class MasterDataDiff
{
    private readonly List<MasterHash> _updateMasterData = [];

    public IReadOnlyList<MasterHash> UpdateMasterData => _updateMasterData;

    /// <summary>Bytes.</summary>
    public int TotalDiffSize { get; private set; }

    public void Add(MasterHash entry)
    {
        _updateMasterData.Add(entry);
        // Entries come in only through Add, which keeps the total in step with the list.
        TotalDiffSize += entry.Size;
    }

    /// <summary>
    /// The URLs contain the master version held at the time of this call, while the local paths
    /// carry none.
    /// </summary>
    public List<DownloadFile> ConvertDownloadFiles() => [.. _updateMasterData.Select(entry =>
        new DownloadFile(
            MasterDataLoader.GetUrl(entry.MasterName),
            new FilePath(MasterDataLoader.MASTER_DATA_PATH_PREFIX + entry.MasterName).GetFullPath(),
            entry.Size,
            entry.Hash))];
}
