#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Label;

// Asks the player to confirm something that is hard to undo. Only "Yes" does it.
class ConfirmActionDialogController : public BaseDialogController
{
public:
    static ConfirmActionDialogController& Build(Node& parent);

    // Call it right after opening the dialog.
    void MySetup(const std::string& description, Callback<> onConfirmCallback);

    void OnSetup() override;
    void OnReset() override;

private:
    void OnYesButtonClick();

    Ref<Label> _descriptionText;
    Ref<Button> _yesButton;
    Callback<> _onConfirmCallback;
};
