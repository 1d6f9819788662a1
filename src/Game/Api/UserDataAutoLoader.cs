/*
 * Hands each section of a server answer to the user table that keeps it, by way of one ordered
 * list of keys and update functions. Ordinary answers are merged from one key and login answers
 * loaded from another, both through Execute, while the two Sync methods take a single section from
 * the top level of an answer. When the account changes, Clear must run before DeployUserData, or
 * it would empty the new player's tables.
 */
namespace Quillfen.Game.Data;

/// <summary>
/// Loads the player's records from the server's responses into the user tables: the changed ones after every request, all
/// of them after a login. A key that is missing, null or empty leaves its table as it is.
/// </summary>
public static class UserDataAutoLoader
{
    public const string Users = "users";
    /// <summary>
    /// The login also looks for this key itself: if it is missing or null, the server knows no such
    /// player and nothing is loaded.
    /// </summary>
    public const string LoginUsers = "loginUsers";

    /// <summary>
    /// The flag is true for a login and for clearing, false when only changes arrive. Entries that
    /// discard it load the same way in both cases.
    /// </summary>
    private delegate void Update(JToken records, bool reload);

    /// <summary>In this order: the profile first, then the stamina, then the tables.</summary>
    private static readonly (string Key, Update Update)[] Tables =
    [
        ("profile", (records, reload) => OnObject(records, json => UserProfile.CreateUserProfile(json, reload))),
        ("stamina", (records, reload) => OnObject(records, json => UserStamina.CreateUserStamina(json, reload))),
        ("cards", (records, reload) => UserHeroCard.Reload(Text(records), reload)),
        ("sidekicks", (records, reload) => UserSidekickCard.Reload(Text(records), reload)),
        ("items", (records, reload) => UserItem.Reload(Text(records), reload)),
        ("teams", (records, reload) => UserTeam.Reload(Text(records), reload)),
        ("salesSlots", (records, reload) => UserSales.Reload(Text(records), reload)),
        ("messages", (records, _) => UserMessage.Load(Text(records))),
        ("favorabilities", (records, reload) => UserFavorability.Reload(Text(records), reload)),
        ("missions", (records, reload) => UserMission.Reload(Text(records), reload)),
        ("questLogs", (records, reload) => UserQuestLog.Reload(Text(records), reload)),
        ("salesLogs", (records, reload) => UserSalesLog.Reload(Text(records), reload)),
        ("shopProducts", (records, reload) => UserShopProduct.Reload(Text(records), reload)),
        ("support", (records, _) => UserSupport.Load(records)),
        ("equipableSkills", (records, reload) => UserEquipableSkills.Reload(Text(records), reload)),
        ("equipableSkillRoutes", (records, reload) => UserEquipableSkillRoutes.Reload(Text(records), reload)),
        ("salesSlotConditions", (records, _) => UserSalesSlotCondition.Load(Text(records))),
        ("chapterExecuteLimit", (records, reload) => UserChapterExecuteLimit.Reload(Text(records), reload)),
        ("questExecuteLimit", (records, reload) => UserQuestExecuteLimit.Reload(Text(records), reload)),
        ("questScore", (records, reload) => UserQuestScore.Reload(Text(records), reload)),
        ("homeCharacter", (records, reload) => UserHomeCharacter.Reload(Text(records), reload)),
        ("userOffice", (records, _) => UserOffice.Reload(Text(records))),
        ("userOfficeRoom", (records, reload) => UserOfficeRoom.Reload(Text(records), reload)),
        ("userOfficeTimeReward", (records, reload) => UserOfficeTimeReward.Reload(Text(records), reload)),
        ("userOfficeProduct", (records, reload) => UserOfficeProduct.Reload(Text(records), reload)),
    ];

    /// <summary>Merges the changed records of an answer.</summary>
    public static void UpdateUserData(JObject answer)
    {
        // The merge comes first, so teams in this answer are in their table before the unsaved
        // ones are shown. That second step also runs when the answer has no records, but not when
        // the merge throws.
        Execute(answer, Users, reload: false);
        TeamRequests.Instance.ShowUnsaved();
    }

    /// <summary>Loads all records of a login response.</summary>
    public static void DeployUserData(JObject answer) => Execute(answer, LoginUsers, reload: true);

    public static void SyncItems(JObject answer) => UpdateOne(answer, "items");

    public static void SyncPresentMessage(JObject answer) => UpdateOne(answer, "messages");

    /// <summary>Clears the previous player's records, including those that the next login does not send.</summary>
    public static void Clear()
    {
        // The updates are called directly because Execute passes over empty sections, and here the
        // emptiness is the message.
        foreach (var (key, update) in Tables)
        {
            // One loader gets the text [] and the other text loaders get {}, so a new table whose
            // records come as an array needs its key added here.
            update(key is "salesSlotConditions" ? new JArray() : new JObject(), true);
        }

        // The purchase status has a request of its own and no entry in the list, so the loop
        // doesn't reach it.
        UserPurchaseStatus.Clear();
    }

    private static void Execute(JObject answer, string key, bool reload)
    {
        // A missing key, a null, an empty object and a value that isn't an object all end here,
        // with the tables untouched.
        if (answer[key] is not JObject { HasValues: true } users)
        {
            return;
        }

        // An unknown section is only logged, and the known ones are still loaded. Names are
        // compared with case, so "Items" would be unknown.
        foreach (var unknown in users.Properties().Where(records => !Array.Exists(Tables, table => table.Key == records.Name)))
        {
            Log.Error("No table takes over the player's records. key = {0}", unknown.Name);
        }

        try
        {
            // The list sets the order, not the answer: if items stand before the profile in the
            // JSON, the profile is still loaded first.
            foreach (var (table, update) in Tables)
            {
                if (users[table] is { HasValues: true } records)
                {
                    update(records, reload);
                }
            }
        }
        catch (Exception failure)
        {
            // Tables before the failing one keep what they have taken and later ones are not
            // reached, so the exception goes on to the caller.
            Log.Error(failure, "The player's records cannot be taken over");
            throw;
        }
    }

    private static void UpdateOne(JObject answer, string key)
    {
        if (answer[key] is { HasValues: true } records)
        {
            // The key must be in the list: for any other, Find returns a default tuple whose
            // update is null, and the call throws.
            Array.Find(Tables, table => table.Key == key).Update(records, false);
        }
    }

    /// <summary>
    /// An empty object is passed over, so Clear leaves the profile and the stamina as they are.
    /// </summary>
    private static void OnObject(JToken records, Action<JObject> update)
    {
        if (records is JObject { HasValues: true } json)
        {
            update(json);
        }
    }

    private static string Text(JToken records) => records.ToString(Formatting.None);
}
