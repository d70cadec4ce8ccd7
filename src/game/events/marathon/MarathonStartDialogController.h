#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class EventInvitationView;
class MarathonEventController;
class MarathonPlayerSettings;
class MarathonRemoteConfig;

// Invites the player to the marathon. Closing the dialog in any way other than "Join in" means "Not now".
class MarathonStartDialogController : public BaseDialogController
{
public:
    static MarathonStartDialogController& Build(Node& parent);

    // Called when it has closed, if the player has joined.
    void SetOnCloseCallback(Callback<> callback) { _onAccepted = std::move(callback); }

private:
    void ShowDialog(Callback<> onComplete) override;
    void CloseDialogByManager(Callback<> onComplete) override;
    void OnStartButtonClick();
    void OnSkipButtonClick() { CloseDialog(); }

    Service<MarathonEventController> _marathon;
    Service<MarathonPlayerSettings> _settings;
    Service<const MarathonRemoteConfig> _config;
    Service<AppAnalytics> _analytics;
    Ref<EventInvitationView> _view;
    Callback<> _onAccepted;
    bool _skipsOnClose = true;
};
