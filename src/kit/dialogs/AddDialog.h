#pragma once

#include "kit/dialogs/BaseDialogController.h"
#include "kit/dialogs/DialogAnimator.h"
#include "kit/widgets/panels/DialogPanel.h"

struct DialogOptions
{
    Phrase Title;
    float Height = 900;
    float Width = 936;
    // For dialogs that only inform. Switch it off if the player has to choose.
    bool ClosesOnBackgroundClick = true;
    bool HasClose = true;
};

// What the animator of a dialog moves.
struct DialogParts
{
    ColorRect& Background;
    Node& Content;
};
// Dims the screen and puts the panel of the dialog in the middle.
DialogParts LayOutDialog(BaseDialogController& dialog, const DialogOptions& options);

// A dialog of this class with its panel; its node has the name of the class.
template <class T, class Animator = DialogAnimator>
T& AddDialog(Node& parent, const DialogOptions& options)
{
    T& dialog = parent.AddNode(std::string(TypeName<T>())).template Add<T>();
    const DialogParts parts = LayOutDialog(dialog, options);
    dialog.GetNode().template Add<Animator>(parts.Background, parts.Content);
    return dialog;
}

// Dims the screen and covers it with the panel of the dialog, which fades in.
void LayOutScreenDialog(BaseDialogController& dialog);

// A dialog of this class that fills the screen.
template <class T>
T& AddScreenDialog(Node& parent)
{
    T& dialog = parent.AddNode(std::string(TypeName<T>())).template Add<T>();
    LayOutScreenDialog(dialog);
    return dialog;
}
