#pragma once

#include "ads/AdFormat.h"
#include "ads/contract/CustomNetworks.h"
#include "base/events/Event.h"

#include <string>

class Archive;

// One ad that the blocker has acted on.
struct AdBlockedDTO
{
    std::string UnitId;
    std::string AdNetwork;
    std::string CreativeId;
    std::string AdFormat;
    bool ShouldLoadNewAd = false;
    std::vector<std::string> BlockReasons;
    std::vector<std::string> ReportReasons;
    std::string UserDefinedApplication;
    std::string UserDefinedDomain;
    std::string AnalyzeResult;
    std::string TrackingId;
    std::string StepName;

    void Fields(Archive& a);
};

// Notified of every blocked ad.
class IBlockerCallbacksExternalHandler
{
public:
    virtual ~IBlockerCallbacksExternalHandler() = default;
    // All handlers get the same record, so each sees what the ones before it have written.
    virtual void OnAdBlockedEvent(AdBlockedDTO& callbackData) = 0;
};

// Keeps unwanted ads from the player.
class IAdBlocker : public ICustomNetwork
{
public:
    // Makes the provider of that ad unit discard its ready ad and load another.
    Event<AdBlockedDTO> OnShouldLoadNewAd;

    virtual bool IsAdBlocked(const std::string& adUnitId, AdFormat adFormat) = 0;
    virtual void AddCallbacksExternalHandler(IBlockerCallbacksExternalHandler& handler) = 0;
};

// Stands in when the game has no ad blocker.
class NullAdBlocker : public IAdBlocker
{
public:
    bool IsInitialized() const override { return false; }
    Task<> InitializeBeforeMediation(const AdSettings&) override { return Task<>::From(); }
    Task<> InitializeAfterMediation(const AdSettings&) override { return Task<>::From(); }
    bool IsAdBlocked(const std::string&, AdFormat) override { return false; }
    void AddCallbacksExternalHandler(IBlockerCallbacksExternalHandler&) override {}
};
