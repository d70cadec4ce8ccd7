#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;

// What is in the bag: the four helpers and the spins.
class InventoryDialogController : public BaseDialogController
{
public:
    static InventoryDialogController& Build(Node& parent);

protected:
    void ShowDialog(Callback<> onComplete) override;

private:
    Service<AppAnalytics> _analytics;
};
