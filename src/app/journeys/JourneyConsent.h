#pragma once

#include "app/journeys/JourneyWorldPart.h"
#include "services/consent/LocalConsentService.h"

// The consent service in journeys. With start{consent = "given"} or "refused", the form is required in every country
// and gets that answer; with "hand", it stays open for the script.
class JourneyConsent : public JourneyWorldPart
{
public:
    void Reset(const Json& options) override;
    void AfterStart(App& app) override;
    void AddJourneyFunctions(JourneyFunctions& functions) override;

private:
    LocalConsentService::Switches _switches;
};
