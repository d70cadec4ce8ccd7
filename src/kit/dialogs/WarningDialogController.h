#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Label;

// Tells the player something that a toast would be too fleeting for.
class WarningDialogController : public BaseDialogController
{
public:
    static WarningDialogController& Build(Node& parent);

    // Call it right after opening the dialog.
    void MySetup(const std::string& titleText, const std::string& messageText);

private:
    Ref<Label> _titleText;
    Ref<Label> _messageText;
};
