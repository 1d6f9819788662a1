namespace Quillfen.Game.Quest;

/// <summary>The scene to return to when a quest has ended.</summary>
/// <param name="BeforeSceneName">The scene that the quest was started from.</param>
/// <param name="FromEventPortal">The quest was started from an event's portal.</param>
/// <param name="IsOpenHome">True goes back to that scene with arguments, false to the home screen.</param>
/// <param name="SkillTreeBackInfo">The skill tree to open again.</param>
public sealed record ReturnSceneOnQuestEnd(
    string BeforeSceneName, bool FromEventPortal, bool IsOpenHome, SkillTreeBack SkillTreeBackInfo)
{
    public ReturnSceneOnQuestEnd(string beforeSceneName = "", bool fromEventPortal = false, bool isOpenHome = false)
        : this(beforeSceneName, fromEventPortal, isOpenHome, new SkillTreeBack()) { }

    /// <summary>A request for the menu, with this record's scene inside it.</summary>
    public SceneMessage CreateRequest(int questId) => SceneMessage.CreateSceneRequest(
    [
        new("Main_Menu", (SceneOperation.Move, null)),
        IsOpenHome
            ? new(BeforeSceneName, (SceneOperation.Add, CreateArgument(questId)))
            : new("Add_Home", (SceneOperation.Add, null)),
    ])!;

    private JObject CreateArgument(int questId) => new()
    {
        ["questId"] = questId,
        ["back"] = true,
        ["fromPortal"] = FromEventPortal,
        ["skillTree"] = JObject.FromObject(SkillTreeBackInfo),
    };
}

/// <summary>The skill tree from which a quest was started. The member names are its JSON keys.</summary>
public sealed record SkillTreeBack(bool IsBackSkillTree = false, int HeroCardId = 0);
