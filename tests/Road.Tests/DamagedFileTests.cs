/*
 * These tests put a device with the downloads and a registered player into a broken state, either
 * by harming one file or by putting a folder in the way of one, and follow the player from the
 * title back to the home scene. The constructor runs EarlierStart.Play first. Inflict then spoils
 * the file that Locate has found, Start brings the game to the title and taps it, and ArriveAs
 * waits for the home scene and compares the player's name. The harm has to be done before Start,
 * because the checks are about what the game does when it next passes through the title.
 */
using Xunit;

namespace Quillfen.Tests;

/// <summary>A start after one file on the device has come to harm, or cannot be written.</summary>
public sealed class DamagedFileTests : TitleTest
{
    private const string Key = "datas/userKey", Secret = "datas/userKey.secret";
    private const string Download = "運びこむ", ToTitle = "タイトルへ", Accept = "同意する", CannotWrite = "保存できません";

    /// <summary>
    /// xUnit builds a new instance for every test case, so each InlineData row gets its own earlier
    /// start and no harm carries over from another row.
    /// </summary>
    public DamagedFileTests() => Run(EarlierStart.Play);

    public enum Harm
    {
        Cut,
        Emptied,
        Garbage,
        Middle,
        Deleted,
    }

    /// <summary>One file of each kind, in one test, since the first download takes longer than all the repairs.</summary>
    [Fact]
    public void ThePlayerGetsHomeWithTheSameAccount()
    {
        (string File, Harm Harm, string? Error, string? Question)[] cases =
        [
            ("Assetbundle/Android/icons.*", Harm.Emptied, "A bundle is damaged", Download),
            ("Assetbundle/assetList.Android", Harm.Garbage, null, null),
            ("datas/master/CardMaster", Harm.Middle, null, Download),
            ("datas/master/MasterDataCatalog", Harm.Cut, "master catalog is damaged", Download),
            ("datas/catalog/Japanese.json", Harm.Deleted, null, Download),
            ("datas/catalog/TextJsonCatalog", Harm.Garbage, "text catalog is damaged", Download),
            ("preferences.json", Harm.Cut, null, Accept),
        ];

        // The cases share one device, so each arrival at home must have repaired its file before
        // the next is harmed. A null question means that the game goes on without asking, and a
        // null error that none is looked for.
        foreach (var (file, harm, error, question) in cases)
        {
            Inflict(harm, Locate(file));
            Start();
            if (question is not null)
            {
                Tap(question);
            }

            ArriveAs("こはる");
            if (error is not null)
            {
                ExpectError(error);
            }
        }
    }

    [Fact]
    public void ABundleThatIsDamagedInsideIsFetchedAgainWithoutARestart()
    {
        var bundle = Locate("Assetbundle/Android/texts.*");
        var content = File.ReadAllBytes(bundle);
        // Flipping one bit 60 bytes after the start of the entry's name leaves the file's length
        // as it was. The start gets past the title, and the harm shows only afterwards, when the
        // game offers the way back to the title.
        content[content.AsSpan().IndexOf("Main_Menu.xml"u8) + 60] ^= 1;
        File.WriteAllBytes(bundle, content);

        Start();
        Tap(ToTitle);
        // The damaged bundle has to be gone by now, so that the next tap on the title finds it
        // missing and offers the download.
        Assert.False(File.Exists(bundle));
        Tap("TapArea");
        Tap(Download);
        ArriveAs("こはる");
        ExpectError("is damaged");
    }

    [Theory]
    [InlineData(Key, Harm.Garbage)]
    [InlineData(Secret, Harm.Cut)]
    public void WithoutAReadableKeyThePlayerCanBeginAnew(string file, Harm harm)
    {
        Inflict(harm, Locate(file));
        Start();
        Tap("新しくはじめる");
        CreatePlayer();

        Driver.WaitUntil(() => UserProfile.Instance?.UserName == "ほのか", "the new player");
        Assert.True(FileOperator.Exists(Key + ".damaged") && FileOperator.Exists(Secret + ".damaged"));
        ExpectError("The player's key is damaged");
    }

    [Theory]
    [InlineData(Key, Harm.Emptied)]
    [InlineData(Key, Harm.Deleted)]
    [InlineData(Secret, Harm.Garbage)]
    public void WithoutAReadableKeyTheAccountComesBackWithItsCode(string file, Harm harm)
    {
        // The code is requested while the key can still be read, since the account is out of the
        // player's reach once the harm is done.
        var code = Run(() => UserAPIConnector.RegistPassword("ひみつ"));
        Inflict(harm, Locate(file));
        Start();
        Tap("コードで引き継ぐ");
        Transfer(code);
        Tap("SuccessButton");
        Tap("TapArea");

        ArriveAs("こはる");
        ExpectError("The player's key is damaged");
    }

    [Theory]
    [InlineData("datas/userKey.trial.new", "やめる")]
    [InlineData("datas/userKey.new", "もう一度")]
    public void AKeyThatCannotBeStoredIsToldAndTheTransferIsNotLost(string blocked, string answer)
    {
        var code = Run(() => UserAPIConnector.RegistPassword("ひみつ"));
        FileOperator.Remove(Key);
        // A folder that bears the name of the file to be written makes the writing fail until it
        // is deleted.
        var obstacle = Directory.CreateDirectory(new FilePath(blocked).GetFullPath());
        // The game is opened directly and not through Start, because the transfer is chosen on the
        // title itself and TapArea must not be tapped first.
        Run(GameStart.Open);
        Tap("データ引き継ぎ");
        Transfer(code);
        Driver.WaitFor(CannotWrite);

        // Delete without an argument removes only an empty folder, so it would throw if anything
        // had been put inside.
        obstacle.Delete();
        var window = Host.Scenes.FindFirst<WebErrorWindowPresenter>()!;
        Driver.Tap((answer == "やめる" ? window.CancelButton : window.RetryButton).Object);
        // After giving up, the player returns to the form and only confirms again. The codes are
        // not typed a second time, which shows that they were kept. With a retry the transfer goes
        // on by itself.
        if (answer == "やめる")
        {
            Tap("FailedButton");
            Tap("引き継ぐ");
        }

        Tap("SuccessButton");
        Tap("TapArea");
        ArriveAs("こはる");
        ExpectError("The player's key cannot be stored");
    }

    [Fact]
    public void ACatalogThatCannotBeWrittenIsToldAsThat()
    {
        var obstacle = Directory.CreateDirectory(new FilePath("datas/master/RemoteDataCatalog.new").GetFullPath());
        Start();
        Driver.WaitFor(CannotWrite);

        obstacle.Delete();
        Tap("もう一度");
        ArriveAs("こはる");
        ExpectError(nameof(FileWriteException));
    }

    private static string Locate(string pattern)
    {
        // Flushing first puts pending preferences on the disk, so that preferences.json is there
        // to be found and harmed.
        Preferences.Flush();
        // Single throws unless exactly one file matches, so a wildcard that fits none or several
        // fails here and not later in the test.
        return Directory.GetFiles(ConstantsHolder.STORAGE_PATH, pattern).Single();
    }

    private static void Inflict(Harm harm, string file)
    {
        var content = File.ReadAllBytes(file);
        var middle = content.Length / 2;
        // The fixed seed gives the same noise in each run.
        var noise = new Random(1);
        switch (harm)
        {
            case Harm.Garbage:
                noise.NextBytes(content);
                break;
            case Harm.Middle:
                // Eight bytes from the middle on are overwritten and the length stays. The file
                // needs at least 15 bytes: 15 / 2 is 7, which leaves 8, while a shorter one makes
                // AsSpan throw.
                noise.NextBytes(content.AsSpan(middle, 8));
                break;
        }

        // A file of 11 bytes is cut to its first 5. For Deleted the content is written back
        // unchanged and the file removed just below.
        File.WriteAllBytes(file, harm switch { Harm.Cut => content[..middle], Harm.Emptied => [], _ => content });
        if (harm == Harm.Deleted)
        {
            File.Delete(file);
        }

        // The preferences in memory are replaced by what the harmed file now yields; otherwise the
        // harm to preferences.json could go unnoticed.
        Preferences.Reload();
    }

    private void Start()
    {
        if (IsHome)
        {
            NetworkCanceledException.GoTitle();
        }
        else
        {
            Run(GameStart.Open);
        }

        Tap("TapArea");
    }

    private void CreatePlayer()
    {
        Tap(Accept);
        Tap("この姿にする");
        Tap("落ちついた声");
        Tap("この声にする");
        Write("InputField", "ほのか");
        Tap("どちらでもない");
        Tap("次へ");
        Tap("開演する");
    }

    private void Transfer(string code)
    {
        Write("TransferCode", code);
        Write("PasswordCode", "ひみつ");
        Tap("引き継ぐ");
    }

    private void ArriveAs(string name)
    {
        // Being home is not enough, since the scene may still be loading, and the profile is
        // compared only after that has ended.
        Driver.WaitUntil(() => IsHome && !SceneManager.Instance.LoadNow, "the home scene");
        Driver.Settle();
        Assert.Equal(name, UserProfile.Instance!.UserName);
    }
}
