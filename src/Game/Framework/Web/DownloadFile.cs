namespace Quillfen.Game.Framework;

/// <summary>
/// One file that is downloaded, verified and only then moved into place. At most eight downloads run at a time, across
/// all callers.
/// </summary>
public sealed class DownloadFile : WebConnector
{
    private const int TransfersAtOnce = 8;
    private const long Unknown = -1;

    private static int _transfers;

    private readonly string _unverified;
    private long _size;
    private long _receivedBefore;
    private CancellationTokenSource? _giveUp;

    /// <param name="size">In bytes, or -1 to ask the server on demand.</param>
    /// <param name="hash">The MD5 in hexadecimal; without one any complete file is accepted.</param>
    public DownloadFile(string url, string file, long size = Unknown, string? hash = null)
        : base(url, null, HttpMethod.GET)
    {
        SaveTo = file;
        Hash = hash;
        _size = size;
        _unverified = file + ".part";
        RetryCount = RETRY_ETERNALLY;
        AddRequestEditAction(SetDownloadHandlerFile);
    }

    public string DownloadFrom => Url;

    public string SaveTo { get; }

    public string? Hash { get; }

    /// <summary>Bytes. Blocks the caller when the server has to be asked, see <see cref="GetSizeAsync"/>.</summary>
    public long Size => GetSizeAsync().GetAwaiter().GetResult();

    /// <summary>Bytes received so far; never decreases when a transfer fails.</summary>
    public long DownloadedSize => Math.Max(_receivedBefore, Request?.ReceivedBytes ?? 0);

    protected override CancellationToken GivenUp => _giveUp?.Token ?? CancellationToken.None;

    public Task<long> GetSizeAsync() => _size != Unknown ? Task.FromResult(_size) : Workers.Run(AskSize);

    /// <summary>Completes only when the file is saved and verified.</summary>
    /// <exception cref="OperationCanceledException">The player cancelled, or <see cref="Cancel"/> was called.</exception>
    public async Task DownloadAndSave()
    {
        using var source = _giveUp = new CancellationTokenSource();
        try
        {
            await TakeSlot(source.Token);
            try
            {
                while (!await TryDownload())
                {
                    _receivedBefore = 0;
                }
            }
            finally
            {
                _transfers--;
            }
        }
        finally
        {
            _giveUp = null;
        }
    }

    /// <summary>Cancels the download, but lets a transfer that is already in progress finish.</summary>
    public void Cancel() => _giveUp?.Cancel();

    protected override async Task SendWebRequest(NetRequest request)
    {
        await base.SendWebRequest(request);
        _receivedBefore = DownloadedSize;
    }

    private NetRequest SetDownloadHandlerFile(NetRequest request)
    {
        request.SaveTo = new FilePath(_unverified).GetFullPath();
        return request;
    }

    private static async Task TakeSlot(CancellationToken givenUp)
    {
        while (_transfers >= TransfersAtOnce)
        {
            await Frames.Next(givenUp);
        }

        _transfers++;
    }

    private async Task<bool> TryDownload()
    {
        try
        {
            await PostRequest();
            if (await Workers.Run(VerifyAndPutInPlace))
            {
                return true;
            }

            await Frames.Delay(RetrySpinCount / 1000.0, GivenUp);
        }
        catch (NetworkNotReachException)
        {
            EndUnlessRetry(await WebErrorMessage.Ask(WebErrorMessage.NOT_REACH, "", WebOperation.GoTitle));
        }
        catch (FileWriteException failure)
        {
            Log.Error(failure, "A download cannot be written. file = {0}", SaveTo);
            FileOperator.Remove(_unverified);

            // A transfer that was still running when the player gave up must not ask again.
            GivenUp.ThrowIfCancellationRequested();
            EndUnlessRetry(await WebErrorMessage.AskAfterFailedWrite());
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error(failure, "Download failed and is repeated. url = {0}", Url);
            await Frames.Delay(RetrySpinCount / 1000.0, GivenUp);
        }

        return false;
    }

    private void EndUnlessRetry(WebErrorMessage answer)
    {
        if (answer.Operation != WebOperation.Retry)
        {
            throw new OperationCanceledException("The player gave up " + Url);
        }
    }

    private bool VerifyAndPutInPlace()
    {
        var digest = FileOperator.GetMD5Hash(_unverified);
        if (!string.IsNullOrEmpty(Hash) && !digest.Equals(Hash, StringComparison.OrdinalIgnoreCase))
        {
            FileOperator.Remove(_unverified);
            Log.Error("FileHash is unmatch. file = {0}, target = {1}, fact = {2}", SaveTo, Hash, digest);
            return false;
        }

        FileOperator.Move(_unverified, SaveTo);
        return true;
    }

    private async Task<long> AskSize()
    {
        try
        {
            return _size = await NetRequest.GetContentLength(Url);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "Get Content header Error. url = {0}", Url);
            throw;
        }
    }
}
