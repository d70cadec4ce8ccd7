#pragma once

#include "base/tasks/CompletionSource.h"
#include "engine/nodes/Component.h"
#include "game/consent/tracking/ATTProvider.h"

class AppAnalytics;
class PreATTDialogRemoteConfig;

// The panel that explains why the system will ask whether it may follow the player to other games. It is hidden until
// somebody shows it; this platform asks no such question.
class SplashScreenATTController : public Component, public IATTPrePostDialogsProvider
{
public:
    static SplashScreenATTController& Build(Node& parent);

    // Ends when the player has read it, or at once when the configuration does without.
    Task<> ShowPre() override;
    Task<> ShowPost() override { co_return; }

    // Lets the system ask its question.
    Task<> RequestATT(bool isConsentRequired);

private:
    // Nearly nobody ever sees it, so it is laid out for whoever does.
    void AddPanel();

    Service<const PreATTDialogRemoteConfig> _config;
    Service<AppAnalytics> _analytics;
    Service<IATTProvider> _provider;
    CompletionSource<> _reading;
};
