#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/dialogs/BaseDialogController.h"

// Explains something, with one button to go on. Nothing opens it yet.
class TutorialInfoDialogController : public BaseDialogController
{
public:
    static TutorialInfoDialogController& Build(Node& parent);

    void SetupDialog(const std::string& message, const std::string& buttonTitle);

private:
    Ref<Label> _messageText;
    Ref<Label> _buttonTitleText;
};
