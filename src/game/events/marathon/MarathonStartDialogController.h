#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class EventInvitationView;
class MarathonEventController;
class MarathonPlayerSettings;
class MarathonRemoteConfig;

// Invites to the marathon. Every way out but "Join in" means "Not now".
class MarathonStartDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static MarathonStartDialogController& Build(Node& parent);

    void Construct(
        MarathonEventController& marathon, MarathonPlayerSettings& settings, const MarathonRemoteConfig& config,
        AppAnalytics& analytics);

    // Called when it has closed, if the player has joined.
    void SetOnCloseCallback(Callback<> callback) { _onAccepted = std::move(callback); }

private:
    void ShowDialog(Callback<> onComplete) override;
    void CloseDialogByManager(Callback<> onComplete) override;
    void OnStartButtonClick();
    void OnSkipButtonClick() { CloseDialog(); }

    MarathonEventController* _marathon = nullptr;
    MarathonPlayerSettings* _settings = nullptr;
    const MarathonRemoteConfig* _config = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<EventInvitationView> _view;
    Callback<> _onAccepted;
    bool _skipsOnClose = true;
};
