/*
 * Gives section footers a cell type; the text handling is inherited.
 */
namespace Quillfen.Game.UI;

public sealed class FooterCellView : OnlyTextCellView;
