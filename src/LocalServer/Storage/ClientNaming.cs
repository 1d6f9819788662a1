using Quillfen.Game.Quest.BoostItem;
using Quillfen.Game.Tutorial;

namespace Quillfen.LocalServer.Storage;

/// <summary>Serialises members in the client's camel case: "playerId".</summary>
public sealed class ClientNaming : CamelCaseNamingStrategy;
