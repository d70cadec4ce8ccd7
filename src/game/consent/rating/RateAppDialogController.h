#pragma once

#include "base/dates/DateTime.h"
#include "kit/dialogs/BaseDialogController.h"

class AppsLinksHelper;
class BuildSettings;
class MyDtTime;
class PlayerSettings;
class RemoteValues;

// The older question for a rating, which leads to the store's page.
class RateAppDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static RateAppDialogController& Build(Node& parent);
    void Construct(
        PlayerSettings& player, const MyDtTime& time, const RemoteValues& values, AppsLinksHelper& links,
        const BuildSettings& build);

    static bool IsDialogAvailable(PlayerSettings& player, DateTime utcNow);

protected:
    void OnCloseButtonClicked() override;

private:
    void OnRateClick();
    void OnLaterClick();
    void CloseFor(int hours);

    PlayerSettings* _player = nullptr;
    const MyDtTime* _time = nullptr;
    const RemoteValues* _values = nullptr;
    AppsLinksHelper* _links = nullptr;
    const BuildSettings* _build = nullptr;
};

// Stands for the store's own question where that is only played; it has nothing to show.
class RateAppMockDialogController : public BaseDialogController
{
};
