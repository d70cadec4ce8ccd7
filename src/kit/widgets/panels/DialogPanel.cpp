#include "kit/widgets/panels/DialogPanel.h"

#include "engine/controls/ClickArea.h"

DialogPanel& AddDialogPanel(Node& parent, const DialogPanelOptions& options)
{
    Image& panel = AddImage(parent, Place::Center({options.Width, options.Height}), "panels/dialog");
    Node& node = panel.GetNode();
    node.SetName("Panel");
    node.Add<ClickArea>();
    AddImage(node, Place::TopRow(DialogHeadHeight), "panels/dialog-head");
    // The same margin on both sides keeps the title centred and clear of the close button.
    Label& title = AddLabel(node, Place::TopRow(144, 0, 152, 152), Style::Title, options.Title, Colors::White);
    Button* close = nullptr;
    if (options.HasClose)
    {
        close = &AddIconButton(node, Place::TopRight({104, 104}, 24, 20), "glyphs/close", Colors::CoralDeep);
        close->GetNode().SetName("Close");
    }
    return node.Add<DialogPanel>(title, close);
}
