#pragma once

#include "ads/IAnalyticsSendEventProvider.h"
#include "ads/quality/AdEventCommands.h"

// Sends each report about the quality of ads to all providers, in order. If one of them fails, the next still gets it.
class AdAnalyticsEventService
{
public:
    using Model = AdLifecycleDataModel;

    explicit AdAnalyticsEventService(const Clocks& clocks) : _clocks(clocks) {}

    // Owned by the caller.
    std::vector<IAnalyticsSendEventProvider*> Providers;

    void SendAdRequestedEvent(const Model& model) { Send(AdRequestedEventCommand(model)); }
    void SendAdLoadedEvent(const Model& model) { Send(AdLoadedEventCommand(model)); }
    void SendAdLoadFailedEvent(const Model& model) { Send(AdLoadedEventCommand(model)); }
    void SendAdStartedEvent(const Model& model) { Send(AdStartedEventCommand(model)); }
    void SendAdInitializedEvent(const AdInitializedPayload& payload) { Send(AdInitializedEventCommand(payload)); }
    void SendAdValidatedEvent(const AdValidatedPayload& payload) { Send(AdValidatedEventCommand(payload)); }
    void SendAdBlockedEvent(const AdBlockedDTO& blocked) { Send(AdBlockedEventCommand(blocked)); }

    void SendReportSuccess(const Model& model) { SendFinished(model, true, ""); }
    void SendReportUserNotReturned(const Model& model) { SendFinished(model, false, "success"); }
    void SendReportError(const Model& model) { SendFinished(model, std::nullopt, "display_failed"); }
    void SendReportCrash(const Model& model) { SendFinished(model, std::nullopt, "crash"); }
    void SendReportAutoRedirect(const Model& model) { Send(AdRedirectedEventCommand(model)); }

private:
    void SendFinished(const Model& model, std::optional<bool> isUserReturned, const std::string& status);
    void Send(const AdEvent& event);

    const Clocks& _clocks;
};
