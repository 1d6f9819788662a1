using Quillfen.LocalServer.Controls;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What a random finger has done, in words, with the requests that followed. An error in the log ends it.</summary>
internal sealed class FingerDiary : IDisposable
{
    /// <summary>What the game logs when its player gives up a request whose answers are lost.</summary>
    public const string LostAnswer = "WebRequest Error";

    private const int StepsInReport = 40;

    /// <summary>What leads a quest on. Refused, it is refused each time, and the player is caught in the quest.</summary>
    private static readonly string[] QuestSteps =
        ["/api/quest/event/progress", "/api/quest/return", "/api/quest/end", "/api/quest/battle/next"];

    private readonly ServerControls _server;
    private readonly List<string> _steps = [];
    private readonly List<LogLine> _log = [];
    private int _requests;

    public FingerDiary(ServerControls server)
    {
        _server = server;
        Log.Written += Keep;
    }

    public bool HasLostAnswers => _log.Exists(IsExpected);

    public string Steps => string.Join("\n", _steps);

    public string LastSteps => string.Join("\n", _steps.TakeLast(StepsInReport));

    /// <summary>Two runs with the same course have taken the same steps.</summary>
    public string Summary
    {
        get
        {
            var course = _steps.SelectMany(step => step).Aggregate(17, (sum, letter) => unchecked((sum * 31) + letter));
            var refusals = _server.Refused.CountBy(request => request)
                .Select(request => $"\n  refused: {request.Key.Path} x{request.Value}: {request.Key.Message}");
            var warnings = _log.Where(line => line.Level == LogLevel.Warning).Select(line => "\n  " + line).Distinct();
            return $"{_steps.Count} touches, {_requests} requests, course {course:x8}{string.Concat(refusals)}{string.Concat(warnings)}";
        }
    }

    public void Add(string step)
    {
        var requests = _server.Requests.Skip(_requests).Select(request => request.Path).ToList();
        _requests += requests.Count;
        var counts = requests.CountBy(path => path).OrderBy(path => path.Key, StringComparer.Ordinal)
            .Select(path => $", {path.Key} x{path.Value}");
        _steps.Add($"{_steps.Count + 1}. {step}{string.Concat(counts)}");
        Assert.DoesNotContain(_server.Refused, request => QuestSteps.Contains(request.Path));
        lock (_log)
        {
            var faults = _log.FindAll(line => line.Level == LogLevel.Error && !IsExpected(line));
            Assert.True(faults.Count == 0, string.Join("\n", faults));
        }
    }

    public void Dispose() => Log.Written -= Keep;

    private static bool IsExpected(LogLine line) => line.Level == LogLevel.Error && line.Text.Contains(LostAnswer);

    private void Keep(LogLine line)
    {
        if (line.Level != LogLevel.Info)
        {
            lock (_log)
            {
                _log.Add(line with { Text = $"{line.Text} (touch {_steps.Count + 1})" });
            }
        }
    }
}
