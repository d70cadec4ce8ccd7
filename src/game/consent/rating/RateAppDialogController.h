#pragma once

#include "base/dates/DateTime.h"
#include "kit/dialogs/BaseDialogController.h"

class AppsLinksHelper;
class BuildSettings;
class MyDtTime;
class RateAppPlayerSettings;
class RemoteValues;

// The older dialog that asks for a rating. It opens the game's page in the store.
class RateAppDialogController : public BaseDialogController
{
public:
    static RateAppDialogController& Build(Node& parent);

    static bool IsDialogAvailable(
        int totalLevelId, RateAppPlayerSettings& settings, const RemoteValues& values, const MyDtTime& time);

protected:
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void OnRateClick();
    void OnLaterClick();
    void AskAgainAfter(int hours);

    Service<RateAppPlayerSettings> _settings;
    Service<const MyDtTime> _time;
    Service<const RemoteValues> _values;
    Service<AppsLinksHelper> _links;
    Service<const BuildSettings> _build;
};

// Takes the place of the store's own rating dialog where that is only simulated; it shows nothing.
class RateAppMockDialogController : public BaseDialogController
{
};
