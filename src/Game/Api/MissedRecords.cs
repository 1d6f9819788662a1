namespace Quillfen.Game.Data;

/// <summary>
/// A request whose answer is lost may have changed the player's records all the same. From then on every request asks for all
/// records, until an answer has brought them. A refusal brings them too, since outdated records are its likely cause. Two
/// answers that were under way together count as a loss as well, for nobody knows which of them is newer.
/// </summary>
public sealed class MissedRecords
{
    public const string HeaderKey = "records-missed";

    private static int _lost;
    private static int _madeUpFor;
    private static int _takenOver;

    /// <summary>The losses before this request was sent. Its answer may be older than a later one's changes.</summary>
    private int _askedFor;
    private int _takenOverBefore;
    private bool _isUnanswered;

    /// <summary>No answer has brought all records since the last loss.</summary>
    public static bool AreMissing => _lost > _madeUpFor;

    public static void NoteLostAnswer() => _lost++;

    /// <summary>Called for every attempt. A further one means that the answer of the one before was lost.</summary>
    public NetRequest Ask(NetRequest request)
    {
        if (_isUnanswered)
        {
            NoteLostAnswer();
        }

        _isUnanswered = true;
        (_askedFor, _takenOverBefore) = (_lost, _takenOver);
        if (AreMissing)
        {
            request.Headers[HeaderKey] = "true";
        }

        return request;
    }

    /// <summary>Takes over the records of any answer, accepted or not.</summary>
    public void TakeOver(JObject answer)
    {
        _isUnanswered = false;
        UserDataAutoLoader.UpdateUserData(answer);
        if (answer[UserDataAutoLoader.Users] is JObject)
        {
            _madeUpFor = Math.Max(_madeUpFor, _askedFor);
            if (_takenOver++ != _takenOverBefore)
            {
                NoteLostAnswer();
            }
        }
    }
}
