#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Label;

// Asks before something is done that is hard to take back. Only "Yes" does it.
class ConfirmActionDialogController : public BaseDialogController
{
public:
    static ConfirmActionDialogController& Build(Node& parent);

    // Told right after the dialog was opened.
    void MySetup(const std::string& description, Callback<> onConfirmCallback);

    void OnSetup() override;
    void OnReset() override;

private:
    void OnYesButtonClick();

    Ref<Label> _descriptionText;
    Ref<Button> _yesButton;
    Callback<> _onConfirmCallback;
};
