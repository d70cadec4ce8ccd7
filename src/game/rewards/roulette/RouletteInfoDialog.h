#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class LocalizationUtils;
class RouletteController;

// Lists every prize of the wheel with its chance, the likeliest first.
class RouletteInfoDialog : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static RouletteInfoDialog& Build(Node& parent);
    void Construct(const RouletteController& controller, const LocalizationUtils& texts, AppAnalytics& analytics);

    void OnSetup() override;
    void OnReset() override { _itemsParent->DestroyChildren(); }

private:
    const RouletteController* _controller = nullptr;
    const LocalizationUtils* _texts = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<Node> _itemsParent;
};
