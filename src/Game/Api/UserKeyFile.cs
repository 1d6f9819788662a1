using System.Security.Cryptography;
using System.Text;

namespace Quillfen.Game.Data;

/// <summary>
/// Stores the user key, the account's only credential. It is encrypted in one file with a secret kept in a second
/// one; only the owner can read either. A plain text key left by an older client is migrated.
/// </summary>
public static class UserKeyFile
{
    private const string Marker = "protected:";
    private const int SecretBytes = 32;

    private static readonly FilePath KeyPath = "datas/userKey";
    private static readonly FilePath SecretPath = "datas/userKey.secret";
    private static readonly FilePath TrialPath = "datas/userKey.trial";

    /// <summary>Whether the device has had an account; a secret without its key tells of a lost one.</summary>
    public static bool Exists => FileOperator.Exists(KeyPath) || FileOperator.Exists(SecretPath);

    /// <summary>Null on a device that has had no account.</summary>
    /// <exception cref="CryptographicException">The file or its secret is damaged or gone. Both stay as they are.</exception>
    public static string? Load()
    {
        var stored = FileOperator.Load(KeyPath);
        if (stored is null && FileOperator.Exists(SecretPath))
        {
            throw new CryptographicException("The key file is gone");
        }

        var key = Read(stored);
        if (key is not null && key == stored)
        {
            Migrate(key);
        }

        return key;
    }

    /// <summary>Replaces the key. Damaged files are kept beside the new ones, as the only trace of their account.</summary>
    /// <exception cref="FileWriteException">The key is not stored.</exception>
    public static void Save(string key)
    {
        if (IsDamaged(() => Read(FileOperator.Load(KeyPath))))
        {
            PutAside(KeyPath);
            PutAside(SecretPath);
        }
        else if (IsDamaged(() => LoadSecret()))
        {
            PutAside(SecretPath);
        }

        FileOperator.Save(KeyPath, Marker + Encrypt(key));
    }

    /// <summary>Makes sure that a key can be stored, asks the server for one, and stores it.</summary>
    /// <exception cref="NetworkCanceledException">A file cannot be written and the player gave up.</exception>
    public static async Task Obtain(Func<Task<string>> request)
    {
        // The server issues a key only once: a transfer uses its code up.
        await WriteOrAsk(() => FileOperator.Save(TrialPath, Marker));
        FileOperator.Remove(TrialPath);
        var key = await request();
        await WriteOrAsk(() => Save(key));
    }

    private static async Task WriteOrAsk(Action write)
    {
        while (true)
        {
            try
            {
                write();
                return;
            }
            catch (FileWriteException failure)
            {
                Log.Error(failure, "The player's key cannot be stored");
                if (await WebErrorMessage.AskAfterFailedWrite() is { Operation: not WebOperation.Retry } answer)
                {
                    answer.ThrowException();
                }
            }
        }
    }

    private static string? Read(string? stored) => stored switch
    {
        null => null,
        _ when stored.StartsWith(Marker, StringComparison.Ordinal) => Decrypt(stored[Marker.Length..]),
        { Length: > 0 } when stored.All(letter => letter is >= ' ' and <= '~') => stored,
        _ => throw new CryptographicException("The key file holds no key"),
    };

    // The plain key still works, so a full disk must not keep the player out.
    private static void Migrate(string key)
    {
        try
        {
            Save(key);
        }
        catch (FileWriteException failure)
        {
            Log.Error(failure, "The player's key cannot be protected yet");
        }
    }

    private static bool IsDamaged(Action read)
    {
        try
        {
            read();
            return false;
        }
        catch (CryptographicException)
        {
            return true;
        }
    }

    private static void PutAside(FilePath path) => FileOperator.Move(path, path + ".damaged");

    private static string Encrypt(string key)
    {
        var nonce = RandomNumberGenerator.GetBytes(AesGcm.NonceByteSizes.MaxSize);
        var tag = new byte[AesGcm.TagByteSizes.MaxSize];
        var plain = Encoding.UTF8.GetBytes(key);
        var cipher = new byte[plain.Length];
        using var aes = new AesGcm(LoadSecret() ?? CreateSecret(), tag.Length);
        aes.Encrypt(nonce, plain, cipher, tag);
        return Convert.ToBase64String([.. nonce, .. tag, .. cipher]);
    }

    private static string Decrypt(string text)
    {
        try
        {
            var stored = Convert.FromBase64String(text).AsSpan();
            var (nonceBytes, tagBytes) = (AesGcm.NonceByteSizes.MaxSize, AesGcm.TagByteSizes.MaxSize);
            var plain = new byte[stored.Length - nonceBytes - tagBytes];
            var secret = LoadSecret() ?? throw new CryptographicException("The file that opens the player's key is gone");
            using var aes = new AesGcm(secret, tagBytes);
            aes.Decrypt(stored[..nonceBytes], stored[(nonceBytes + tagBytes)..], stored.Slice(nonceBytes, tagBytes), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or ArgumentException)
        {
            throw new CryptographicException("The player's key cannot be read", failure);
        }
    }

    private static byte[]? LoadSecret()
    {
        if (FileOperator.Load(SecretPath) is not { } stored)
        {
            return null;
        }

        var secret = new byte[SecretBytes];
        return Convert.TryFromBase64String(stored, secret, out var length) && length == SecretBytes
            ? secret
            : throw new CryptographicException("The file that opens the player's key is damaged");
    }

    private static byte[] CreateSecret()
    {
        var secret = RandomNumberGenerator.GetBytes(SecretBytes);
        FileOperator.Save(SecretPath, Convert.ToBase64String(secret));
        return secret;
    }
}
