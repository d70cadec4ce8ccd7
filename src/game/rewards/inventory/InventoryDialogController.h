#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;

// What is in the bag: the four helpers and the spins.
class InventoryDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static InventoryDialogController& Build(Node& parent);

    void Construct(AppAnalytics& analytics) { _analytics = &analytics; }

protected:
    void ShowDialog(Callback<> onComplete) override;

private:
    AppAnalytics* _analytics = nullptr;
};
