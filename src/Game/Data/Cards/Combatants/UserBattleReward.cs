/*
 * Gives battle rewards a type of their own, adding no members to Reward.
 */
namespace Quillfen.Game.Data;

public class UserBattleReward : Reward;
