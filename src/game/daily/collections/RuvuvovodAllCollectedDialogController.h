#pragma once

#include "game/analytics/RuvuvovodOpenPlace.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;

// Congratulates on the last find of all.
class RuvuvovodAllCollectedDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static RuvuvovodAllCollectedDialogController& Build(Node& parent);
    void Construct(AppAnalytics& analytics);

    void SetupDialog(RuvuvovodOpenPlace place);

private:
    AppAnalytics* _analytics = nullptr;
};
