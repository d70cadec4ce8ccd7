#include "kit/dialogs/AddDialog.h"

#include "engine/controls/ClickArea.h"

DialogParts LayOutDialog(BaseDialogController& dialog, const DialogOptions& options)
{
    Node& root = dialog.GetNode();
    ColorRect& background = AddColorRect(root, Place::Fill(), Colors::Dim);
    background.GetNode().Add<ClickArea>().OnClick.Add(&dialog, &BaseDialogController::OnBackgroundClick);
    Node& content = root.AddNode("Content");
    DialogPanel& panel = AddDialogPanel(content, {options.Height, options.Width, options.Title, options.HasClose});
    dialog.SetPanel(panel.GetNode());
    dialog.SetCloseOnBackgroundClick(options.ClosesOnBackgroundClick);
    if (Button* close = panel.Close())
    {
        close->GetNode().SetName("CloseButton");
        dialog.AddCloseButton(*close);
    }
    return {background, content};
}

void LayOutScreenDialog(BaseDialogController& dialog)
{
    Node& root = dialog.GetNode();
    ColorRect& background = AddColorRect(root, Place::Fill(), Colors::Dim);
    Node& content = root.AddNode("Content");
    root.Add<DialogAnimator>(background, content).SetSliding(false);
    dialog.SetPanel(content);
}
