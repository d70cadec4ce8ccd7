#pragma once

#include "kit/dialogs/BaseDialogController.h"
#include "kit/texts/Phrase.h"

class Label;

// Tells that a feature needs a connection.
class CheckInternetConnectionDialogController : public BaseDialogController
{
public:
    static CheckInternetConnectionDialogController& Build(Node& parent);

    // Right after it was opened, by a feature with words of its own.
    void SetText(Phrase title, Phrase content);

    void OnSetup() override;

private:
    Ref<Label> _titleText;
    Ref<Label> _contentText;
};
