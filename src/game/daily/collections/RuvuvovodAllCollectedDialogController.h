#pragma once

#include "game/analytics/RuvuvovodOpenPlace.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;

// Congratulates on the last find of all.
class RuvuvovodAllCollectedDialogController : public BaseDialogController
{
public:
    static RuvuvovodAllCollectedDialogController& Build(Node& parent);

    void SetupDialog(RuvuvovodOpenPlace place);

private:
    Service<AppAnalytics> _analytics;
};
