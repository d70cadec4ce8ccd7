#pragma once

#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

class DialogsManager;

// What every offer to save progress shows: the offer with its button, or that the game is connecting.
class SaveProgressDialogView : public Component
{
public:
    static constexpr float Height = 896;

    static SaveProgressDialogView& AddTo(Node& panel, Phrase description, Phrase buttonText);

    Label& Description() const { return *_description; }
    Button& SaveButton() const { return *_saveButton; }
    // The button is grey without a network connection, but can still be pressed.
    void SetButtonActive(bool isActive);
    void ShowPanes(bool isLoading);

private:
    Ref<Node> _connectPane;
    Ref<Node> _loadingPane;
    Ref<Label> _description;
    Ref<Button> _saveButton;
};

// Shows the result of the offer on top of everything else.
void ShowSaveProgressToast(DialogsManager& dialogs, NotificationDialogType type);
