#pragma once

#include "base/tasks/CompletionSource.h"
#include "engine/nodes/Component.h"

class AppAnalytics;
class BuildSettings;
class Button;
class IOpener;

// Asks the player to accept the terms of use and the privacy policy. Nothing else leads out of it.
class TermsAndConditionsDialogController : public Component
{
public:
    static TermsAndConditionsDialogController& Build(Node& parent);
    void Construct(IOpener& opener, const BuildSettings& settings, AppAnalytics& analytics);

    // Ends when the player has accepted.
    Task<> ShowDialog();

private:
    void OnAcceptToggleChange(bool isOn);
    void OnSubmitClick();
    void OnTermOfUseClick();
    void OnPrivacyPolicyClick();

    IOpener* _opener = nullptr;
    const BuildSettings* _settings = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<Button> _submitButton;
    CompletionSource<> _accepted;
};
