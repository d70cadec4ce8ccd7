#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class LocalizationUtils;
class RouletteController;

// Lists every prize of the wheel with its chance, the likeliest first.
class RouletteInfoDialog : public BaseDialogController
{
public:
    static RouletteInfoDialog& Build(Node& parent);

    void OnSetup() override;
    void OnReset() override { _itemsParent->DestroyChildren(); }

private:
    Service<const RouletteController> _controller;
    Service<const LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    Ref<Node> _itemsParent;
};
