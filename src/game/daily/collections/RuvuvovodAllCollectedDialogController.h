#pragma once

#include "game/analytics/RuvuvovodOpenPlace.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;

// Congratulates the player on having collected all finds.
class RuvuvovodAllCollectedDialogController : public BaseDialogController
{
public:
    static RuvuvovodAllCollectedDialogController& Build(Node& parent);

    void SetupDialog(RuvuvovodOpenPlace place);

private:
    Service<AppAnalytics> _analytics;
};
