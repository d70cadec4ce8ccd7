#pragma once

#include "base/tasks/CompletionSource.h"
#include "engine/nodes/Component.h"
#include "game/consent/tracking/ATTProvider.h"

class AppAnalytics;
class PreATTDialogRemoteConfig;

// The panel that explains why the system will ask whether the game may track the player across apps. It is hidden until
// ShowPre, which is never called on platforms without that question.
class SplashScreenATTController : public Component, public IATTPrePostDialogsProvider
{
public:
    static SplashScreenATTController& Build(Node& parent);

    // Ends when the player has closed the panel, or at once if the configuration disables it.
    Task<> ShowPre() override;
    Task<> ShowPost() override { co_return; }

    // Lets the system ask its question.
    Task<> RequestATT(bool isConsentRequired);

private:
    // Only called when the panel is first shown, because hardly anybody ever sees it.
    void AddPanel();

    Service<const PreATTDialogRemoteConfig> _config;
    Service<AppAnalytics> _analytics;
    Service<IATTProvider> _provider;
    CompletionSource<> _panelClosed;
};
