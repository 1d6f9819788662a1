/*
 * Gives section headers a cell type; the text handling is inherited.
 */
namespace Quillfen.Game.UI;

public sealed class HeaderCellView : OnlyTextCellView;
