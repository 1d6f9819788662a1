/*
 * Gives trial events a fixed icon, name and description through the constructor, in place of the
 * values that other events read from JSON. The derived classes add only their own data; entering
 * any of them runs the same Execute, which publishes the end message.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>An event for trying out maps. The server cannot send one, and entering it only ends it.</summary>
public abstract class RogueDevelopmentEvent(string icon, string name, string description) : RogueEvent
{
    /// <summary>
    /// RogueEventJsonConverter knows battles only, so there is no type number to return, and
    /// reading this throws.
    /// </summary>
    public override RogueEventType EventType => throw new NotSupportedException($"{GetType().Name} has no form in JSON");

    public override string GetIconAddress() => icon;

    /// <summary>
    /// Plain text, not a text key, so it does not pass through GameText.
    /// </summary>
    public override string GetEventName() => name;

    public override string GetDescription() => description;

    public override void Execute(RogueDataMediator mediator) => Messenger.Publish(new RogueEventEndMessage());
}

public sealed class RogueEncounterEvent() : RogueDevelopmentEvent("item_stance_guard", "デバッグ遭遇イベント", "デバッグ何が起きるかな？")
{
    public int EncounterEventId { get; set; }
    public int RewardEquipSkillId { get; set; }
}

public sealed class RogueObserverSkillEvent() : RogueDevelopmentEvent(
    "item_stance_normal", "(デバッグ)観測者スキル獲得", "(デバッグ)新たな観測パスを開くことで、強力な装備スキルかを獲得する。")
{
    public int RewardSkillId { get; set; }
}

public sealed class RogueShopEvent() : RogueDevelopmentEvent(
    "item_stance_physical", "(デバッグ)ストア", "(デバッグ)疑似通貨を使用して、アイテムを購入する。商品の並びはランダムよん。")
{
    public List<int> ProductSkillIds { get; set; } = [];
}
