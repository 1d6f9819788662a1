using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Game.Battle;

/// <summary>
/// The save file from which an interrupted battle is resumed. Roguelike battles have their own.
/// </summary>
public sealed class SuspendFile
{
    public static readonly SuspendFile Battle = new("datas/battleSaveData", typeof(BattleSaveData));
    public static readonly SuspendFile Roguelike =
        new("roguelikeDatas/battleSaveData", typeof(RoguelikeBattleSaveData));

    private readonly FilePath _path;
    private readonly Type _type;

    private SuspendFile(string path, Type type)
    {
        _path = new FilePath(path);
        _type = type;
    }

    public static SuspendFile For(RogueBattleEntity? rogueEntity) => rogueEntity is null ? Battle : Roguelike;

    /// <summary>
    /// A file that cannot be written is only logged: the battle itself can go on without it. Nor does it wait for the disk, which
    /// would hold up a frame: after a power cut the battle may be a turn older.
    /// </summary>
    public static void Save(BattleDataHolder battle)
    {
        var text = Write(battle);
        try
        {
            FileOperator.Save(For(battle.BattleQuestEvent?.RogueEntity)._path, text, FileOperator.BackupScope.DisableBackupFile,
                survivesPowerCut: false);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error(failure, "The battle cannot be saved");
        }
    }

    /// <summary>The file's text.</summary>
    public static string Write(BattleDataHolder battle) => DataJson.Write(
        battle.BattleQuestEvent?.RogueEntity is { } entity ? new RoguelikeBattleSaveData(battle, entity) : new BattleSaveData(battle));

    /// <summary>
    /// Loads this battle's save. A file of another battle, or one that cannot be read, is deleted.
    /// </summary>
    public BattleSaveData? Load(BattleQuestEvent questEvent)
    {
        try
        {
            var text = FileOperator.Load(_path);
            if (string.IsNullOrEmpty(text))
            {
                return null;
            }

            var saved = (BattleSaveData)DataJson.Read(text, _type);
            if (saved.IsExecuteBattleData(questEvent))
            {
                return saved;
            }
        }
        catch (Exception failure)
        {
            Log.Error(failure, "The saved battle cannot be read");
        }

        Remove();
        return null;
    }

    public void Remove() => FileOperator.Remove(_path);
}
