#pragma once

#include "kit/dialogs/BaseDialogController.h"
#include "kit/texts/Phrase.h"

class Label;

// Tells the player that a feature needs a connection.
class CheckInternetConnectionDialogController : public BaseDialogController
{
public:
    static CheckInternetConnectionDialogController& Build(Node& parent);

    // Replaces the general text with one about a particular feature. Call it after opening the dialog, which resets the
    // text.
    void SetText(Phrase title, Phrase content);

    void OnSetup() override;

private:
    Ref<Label> _titleText;
    Ref<Label> _contentText;
};
