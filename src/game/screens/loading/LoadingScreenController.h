#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Label;

// Covers everything while something takes its time. Nothing opens it yet.
class LoadingScreenController : public BaseDialogController
{
public:
    static LoadingScreenController& Build(Node& parent);

    // Shows or hides the loading text. Call this right after opening the screen.
    void SetupScreen(bool isShowLoadingView);

    bool IsPassive() const override { return true; }
    void OnReset() override { SetupScreen(false); }

private:
    Ref<Label> _loadingText;
};
