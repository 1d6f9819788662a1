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

    public static bool Exists => FileOperator.Load(KeyPath) is { Length: > 0 };

    /// <summary>Null without a stored key.</summary>
    /// <exception cref="CryptographicException">The file is damaged or its secret is gone. It stays as it is.</exception>
    public static string? Load()
    {
        if (FileOperator.Load(KeyPath) is not { Length: > 0 } stored)
        {
            return null;
        }

        if (stored.StartsWith(Marker, StringComparison.Ordinal))
        {
            return Decrypt(stored[Marker.Length..]);
        }

        Save(stored);
        return stored;
    }

    public static void Save(string key) => FileOperator.Save(KeyPath, Marker + Encrypt(key));

    private static string Encrypt(string key)
    {
        var nonce = RandomNumberGenerator.GetBytes(AesGcm.NonceByteSizes.MaxSize);
        var tag = new byte[AesGcm.TagByteSizes.MaxSize];
        var plain = Encoding.UTF8.GetBytes(key);
        var cipher = new byte[plain.Length];
        using var aes = new AesGcm(LoadSecret(create: true), tag.Length);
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
            using var aes = new AesGcm(LoadSecret(create: false), tagBytes);
            aes.Decrypt(stored[..nonceBytes], stored[(nonceBytes + tagBytes)..], stored.Slice(nonceBytes, tagBytes), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or ArgumentException)
        {
            throw new CryptographicException("The player's key cannot be read", failure);
        }
    }

    private static byte[] LoadSecret(bool create)
    {
        if (FileOperator.Load(SecretPath) is { } stored)
        {
            return Convert.FromBase64String(stored);
        }

        if (!create)
        {
            throw new CryptographicException("The file that opens the player's key is gone");
        }

        var secret = RandomNumberGenerator.GetBytes(SecretBytes);
        FileOperator.Save(SecretPath, Convert.ToBase64String(secret));
        return secret;
    }
}
