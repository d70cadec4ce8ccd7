#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/dialogs/BaseDialogController.h"

// Tells how many coins the player has got. Nothing opens it yet.
class ReceiveCoinsDialogController : public BaseDialogController
{
public:
    static ReceiveCoinsDialogController& Build(Node& parent);

    void SetupDialog(int coinsCount);

private:
    Ref<Label> _messageText;
};
