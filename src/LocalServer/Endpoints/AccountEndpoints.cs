/*
 * Creates accounts, edits their profiles, hands an account over to another device and marks
 * accounts as deleted. A transfer goes through three calls: RegisterTransfer stores a code with a
 * salted password digest on the player, ConfirmTransfer finds the owner by that code and answers
 * with the account's key, and EndTransfer removes the taken code once a device has logged in.
 * Create and ConfirmTransfer start without a game and open one through request.Enter. Create and
 * Edit share ReadProfile, so both keep the same profile rules.
 */
using System.Security.Cryptography;

namespace Quillfen.LocalServer.Endpoints;

/// <summary>Account creation, transfer and deletion.</summary>
public static class AccountEndpoints
{
    private const int NameLength = 10, PasswordLength = 64, CodeBytes = 6;

    [Post("/api/user/create")]
    public static void Create(Request request)
    {
        // The key is put in the answer last, so a profile that ReadProfile refuses ends the call
        // before the setup is granted and the key is told.
        var key = PlayerStore.NewKey();
        var game = request.Enter(request.Store.AddPlayer(key));
        game.Player.Profile.Value.PlayerId = game.Player.Id;
        ReadProfile(request, game);
        NewPlayerSetup.Grant(game);
        request.Answer["key"] = key;
    }

    [Post("/api/user/edit")]
    public static void Edit(Request request, PlayerGame game) => ReadProfile(request, game);

    /// <summary>Takes over the account that matches the transfer code and password.</summary>
    [Post("/api/user/inheriting/regist")]
    public static void RegisterTransfer(Request request, PlayerGame game)
    {
        var transfers = game.Player.Transfers;
        // Each earlier code is dropped, so a player has one pending transfer at most. The keys are
        // copied with ToList because the loop removes from the collection it reads.
        foreach (var old in transfers.Keys.ToList())
        {
            transfers.Remove(old);
        }

        // Six random bytes give twelve upper-case hex letters, for the code as for the salt.
        var code = Convert.ToHexString(RandomNumberGenerator.GetBytes(CodeBytes));
        var salt = Convert.ToHexString(RandomNumberGenerator.GetBytes(CodeBytes));
        transfers.Put(code, new Transfer { Salt = salt, PasswordDigest = Digest(request.Text("password", PasswordLength), salt) });
        request.Answer["inheritingCode"] = code;
    }

    [Post("/api/user/inheriting/confirm")]
    public static void ConfirmTransfer(Request request)
    {
        // Codes are stored in upper-case hex, so one typed as "3fa9" has to become "3FA9" before
        // the lookup.
        var code = WideLetters.MakeOrdinary(request.Text("inheritingCode", PasswordLength)).ToUpperInvariant();
        var password = request.Text("password", PasswordLength);
        if (request.Store.FindOwner(Transfer.Kind, code) is not { } owner)
        {
            throw Refusal.WrongCode();
        }

        var game = request.Enter(owner);
        var transfer = game.Player.Transfers.Find(code)!;
        // A wrong password gets the same refusal as an unknown code, so the answer doesn't tell
        // which of the two was wrong.
        if (transfer.PasswordDigest != Digest(password, transfer.Salt))
        {
            throw Refusal.WrongCode();
        }

        // The answer may get lost with the program that waits for it, so the code holds until the next login.
        transfer.IsTaken = true;
        request.Answer["key"] = request.Store.FindKey(owner);
    }

    /// <summary>Called when a device has logged in with the account's key.</summary>
    public static void EndTransfer(PlayerGame game)
    {
        var transfers = game.Player.Transfers;
        // Codes that were registered but not yet taken stay valid through a login.
        foreach (var code in transfers.Keys.Where(code => transfers.Find(code)!.IsTaken).ToList())
        {
            transfers.Remove(code);
        }
    }

    /// <summary>Only marks the account as deleted, so it can be restored.</summary>
    [Post("/api/user/delete")]
    public static void Delete(Request request) => Mark(request, true);

    [Post("/api/user/restore")]
    public static void Restore(Request request) => Mark(request, false);

    private static void Mark(Request request, bool isDeleted)
    {
        var account = request.Game?.Player.Account.Value ?? throw Refusal.UnknownPlayer();
        account.IsDeleted = isDeleted;
    }

    private static void ReadProfile(Request request, PlayerGame game)
    {
        var (profile, name) = (game.Player.Profile.Value, request.Text("playerName", NameLength));
        profile.PlayerName = NameRule.HasVisibleLetter(name) ? name : throw Refusal.NamelessPlayer();
        profile.BodyTypeId = request.Int("bodyTypeId", (int)BodyType.HumanMale, (int)BodyType.BeastFemale);
        profile.VoiceTypeId = request.Int("voiceTypeId", (int)VoiceType.A, (int)VoiceType.E);
        profile.GenderId = request.Int("genderId", (int)Gender.Male, (int)Gender.Other);
    }

    /// <summary>
    /// Salt, round count, hash and length all shape the result. Changing one of them makes the
    /// digests already stored stop matching, and their codes are then refused.
    /// </summary>
    private static string Digest(string password, string salt) => Convert.ToHexString(
        Rfc2898DeriveBytes.Pbkdf2(password, Convert.FromHexString(salt), 100_000, HashAlgorithmName.SHA256, 32));
}
