namespace Quillfen.Game.Framework;

/// <summary>
/// One file that is fetched, verified and only then put in its place. At most eight are transferred at a time, whoever
/// starts them.
/// </summary>
public sealed class DownloadFile : WebConnector
{
    const int TransfersAtOnce = 8;
    const long Unknown = -1;

    static readonly SemaphoreSlim Slots = new(TransfersAtOnce);

    readonly string unverified;
    long size;
    long receivedBefore;
    CancellationTokenSource? giveUp;

    /// <param name="size">Bytes, or -1 to ask the server when somebody wants to know.</param>
    /// <param name="hash">The MD5 in hexadecimal; without one every whole file is accepted.</param>
    public DownloadFile(string url, string file, long size = Unknown, string? hash = null)
        : base(url, null, HttpMethod.GET)
    {
        SaveTo = file;
        Hash = hash;
        this.size = size;
        unverified = file + ".part";
        RetryCount = RETRY_ETERNALLY;
        AddRequestEditAction(SetDownloadHandlerFile);
    }

    public string DownloadFrom => Url;

    public string SaveTo { get; }

    public string? Hash { get; }

    /// <summary>Bytes. Blocks the caller when the server has to be asked, see <see cref="GetSizeAsync"/>.</summary>
    public long Size => GetSizeAsync().GetAwaiter().GetResult();

    /// <summary>Bytes received so far; a failed transfer does not take the progress back.</summary>
    public long DownloadedSize => Math.Max(receivedBefore, Request?.ReceivedBytes ?? 0);

    protected override CancellationToken GivenUp => giveUp?.Token ?? CancellationToken.None;

    public Task<long> GetSizeAsync() => size != Unknown ? Task.FromResult(size) : Task.Run(AskSize);

    /// <summary>Ends only when the file is saved and verified.</summary>
    /// <exception cref="OperationCanceledException">The player gave up, or <see cref="Cancel"/> was called.</exception>
    public async Task DownloadAndSave()
    {
        using var source = giveUp = new CancellationTokenSource();
        try
        {
            await Slots.WaitAsync(source.Token);
            try
            {
                while (!await TryDownload()) receivedBefore = 0;
            }
            finally
            {
                Slots.Release();
            }
        }
        finally
        {
            giveUp = null;
        }
    }

    /// <summary>Stops the file unless its transfer is under way; that one is allowed to finish.</summary>
    public void Cancel() => giveUp?.Cancel();

    protected override async Task SendWebRequest(NetRequest request)
    {
        await base.SendWebRequest(request);
        receivedBefore = DownloadedSize;
    }

    NetRequest SetDownloadHandlerFile(NetRequest request)
    {
        request.SaveTo = new FilePath(unverified).GetFullPath();
        return request;
    }

    async Task<bool> TryDownload()
    {
        try
        {
            await PostRequest();
            if (await Task.Run(VerifyAndPutInPlace)) return true;
            await Frames.Delay(RetrySpinCount / 1000.0, GivenUp);
        }
        catch (NetworkNotReachException)
        {
            var answer = await WebErrorMessage.Ask(WebErrorMessage.NOT_REACH, "", WebOperation.GoTitle);
            if (answer.Operation != WebOperation.Retry) throw new OperationCanceledException("The player gave up " + Url);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error(failure, "Download failed and is repeated. url = {0}", Url);
            await Frames.Delay(RetrySpinCount / 1000.0, GivenUp);
        }
        return false;
    }

    bool VerifyAndPutInPlace()
    {
        var digest = FileOperator.GetMD5Hash(unverified);
        if (!string.IsNullOrEmpty(Hash) && !digest.Equals(Hash, StringComparison.OrdinalIgnoreCase))
        {
            FileOperator.Remove(unverified);
            Log.Error("FileHash is unmatch. file = {0}, target = {1}, fact = {2}", SaveTo, Hash, digest);
            return false;
        }
        FileOperator.Move(unverified, SaveTo);
        return true;
    }

    async Task<long> AskSize()
    {
        try
        {
            return size = await NetRequest.GetContentLength(Url);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "Get Content header Error. url = {0}", Url);
            throw;
        }
    }
}
