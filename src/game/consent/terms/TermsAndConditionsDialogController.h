#pragma once

#include "base/tasks/CompletionSource.h"
#include "engine/nodes/Component.h"

class AppAnalytics;
class BuildSettings;
class Button;
class IOpener;

// Asks the player to accept the terms of use and the privacy policy. There is no other way to close it.
class TermsAndConditionsDialogController : public Component
{
public:
    static TermsAndConditionsDialogController& Build(Node& parent);

    // Ends when the player has accepted.
    Task<> ShowDialog();

private:
    void OnAcceptToggleChange(bool isOn);
    void OnSubmitClick();
    void OnTermOfUseClick();
    void OnPrivacyPolicyClick();

    Service<IOpener> _opener;
    Service<const BuildSettings> _settings;
    Service<AppAnalytics> _analytics;
    Ref<Button> _submitButton;
    CompletionSource<> _accepted;
};
