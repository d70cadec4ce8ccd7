#pragma once

#include "base/dates/DateTime.h"
#include "kit/dialogs/BaseDialogController.h"

class AppsLinksHelper;
class BuildSettings;
class MyDtTime;
class RateAppPlayerSettings;
class RemoteValues;

// The older question for a rating, which leads to the store's page.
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
    void WaitFor(int hours);

    Service<RateAppPlayerSettings> _settings;
    Service<const MyDtTime> _time;
    Service<const RemoteValues> _values;
    Service<AppsLinksHelper> _links;
    Service<const BuildSettings> _build;
};

// Stands for the store's own question where that is only played; it has nothing to show.
class RateAppMockDialogController : public BaseDialogController
{
};
