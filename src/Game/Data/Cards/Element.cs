/*
 * Lists the elements; ConvertElementToPositionId depends on their order, so Fire (1) gives
 * position 2.
 */
namespace Quillfen.Game.Character;

public enum Element { None, Fire, Water, Earth, Light, Shadow }
