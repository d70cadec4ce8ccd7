#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/dialogs/BaseDialogController.h"

// Tells the player how many coins they have received. Nothing opens it yet.
class ReceiveCoinsDialogController : public BaseDialogController
{
public:
    static ReceiveCoinsDialogController& Build(Node& parent);

    void SetupDialog(int coinsCount);

private:
    Ref<Label> _messageText;
};
