using PostType = Quillfen.DevTools.ChatUploader.PostType;

namespace Quillfen.DevTools;

/// <param name="DatePath">The part of the tables' file names that tells one series from another.</param>
public sealed record DebugQuestInformation(string QuestName, string DatePath);

/// <summary>One run of ./score: announces a series, plays and records it, writes the tables and posts them.</summary>
/// <param name="chat">Null when no chat is set.</param>
public sealed class ScoreRun(BattleSeries series, string datePath, ChatUploader? chat)
{
    private readonly DebugQuestInformation _quest = new(series.QuestName, datePath);

    /// <summary>The folder in which "Score" lies; the working folder by default.</summary>
    public string Root { get; init; } = "";

    private int Machine => series.Condition.MachineNumber;

    /// <summary>Returns the paths of the tables.</summary>
    public async Task<List<string>> Run()
    {
        await Announce(start: true);
        var tables = PlayAndExport();
        if (chat != null)
        {
            foreach (var (path, type) in tables)
            {
                await chat.PostFile(Machine, path, type, _quest.QuestName);
            }
        }

        await Announce(start: false);
        return tables.ConvertAll(table => table.Path);
    }

    private Task Announce(bool start) => chat?.Post(Machine, start) ?? Task.CompletedTask;

    private List<(string Path, PostType Type)> PlayAndExport()
    {
        using var result = new DebugBattleResult();
        using var ends = Messenger.Subscribe<DebugBattleEndMessage>(end =>
            result.SetResult(end.Turn, end.IsWin, end.Team, series.Condition.EnemyIsRandom ? end.Enemies : null));
        series.Play();
        return Export(result);
    }

    private List<(string Path, PostType Type)> Export(DebugBattleResult result)
    {
        var names = new DebugStockGroup();
        names.AddCardNames();
        var exporter = new DebugBattleResultExporter(names, _quest.DatePath, _quest.QuestName) { Root = Root };
        return
        [
            (exporter.Export(result), PostType.DetailResult),
            (exporter.ExportTotalResult(result), PostType.TotalResult),
            (exporter.ExportDamageTop20(result), PostType.Damage),
            (exporter.ExportHealTop20(result), PostType.Heal),
            (exporter.ExportViewTop20(result), PostType.View),
            (exporter.ExportConsumeViewTop20(result), PostType.ConsumeView),
            (exporter.ExportEnemy(series.Battle), PostType.Enemy),
        ];
    }
}
