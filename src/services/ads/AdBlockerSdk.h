#pragma once

#include "base/events/Event.h"
#include "services/ads/MediationRecords.h"

enum class BlockerAdState
{
    Unknown = 0,
    Verified = 1,
    Blocked = 2,
    Reported = 3,
};

struct BlockerConfiguration
{
    struct Banner
    {
        std::string AdUnit;
        float PositionX = -1;
        float PositionY = -1;
        std::optional<std::string> Position;
    };

    struct Debugging
    {
        bool IsDebug = false;
        std::vector<std::string> BlockDomains;
    };

    std::string AndroidKey;
    std::string IOSKey;
    std::optional<Debugging> Debug;

    // The ad units to watch.
    std::optional<std::vector<Banner>> Banners;
    std::optional<std::vector<std::string>> Interstitials;
    std::optional<std::vector<std::string>> Rewarded;
};

// An advertisement that was blocked.
struct BlockerIncident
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
};

// The service that inspects the advertisements which the mediation loads, and blocks those that players must not see.
class IAdBlockerSdk
{
public:
    virtual ~IAdBlockerSdk() = default;

    // Both events may come from any thread. The first passes an error if the start has failed.
    Event<std::optional<std::string>> OnInitializationComplete;
    Event<std::shared_ptr<const BlockerIncident>> OnAdBlocked;

    // The id tells the service which mediation it watches.
    virtual void Initialize(int mediationId, BlockerConfiguration configuration) = 0;
    // The state of the interstitial or video that the unit has loaded.
    virtual BlockerAdState GetAdState(MediationFormat format, const std::string& adUnit) const = 0;
};
