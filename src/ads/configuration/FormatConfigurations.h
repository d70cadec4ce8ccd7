#pragma once

#include "ads/AdFormat.h"
#include "ads/configuration/AdParamValidationResult.h"
#include "base/collections/OrderedMap.h"

#include <optional>
#include <vector>

class Archive;

// How one ad unit is loaded and shown. All times are seconds. What may be absent in the document is optional here, so
// that the validation can tell "absent" from "empty"; a record that has passed it is trusted.

using ExtraParamsMap = std::optional<OrderedMap<std::string, std::string>>;
using SecondsList = std::optional<std::vector<double>>;

// The entry at this place of a list that is not empty: the first before it, the last for all beyond.
template <class T>
const T& EntryForAttempt(const std::vector<T>& list, int attempt)
{
    return list.at(attempt < 0 ? 0 : std::min(size_t(attempt), list.size() - 1));
}

// Parameters that are handed to the mediation service as they stand.
struct ExtraParamsConfiguration
{
    ExtraParamsMap ExtraParams;
    ExtraParamsMap LocalExtraParams;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const { return AdParamValidationResult::Valid(); }
};

struct AdUnitConfiguration
{
    // Read without blanks and in lower case.
    std::string AdUnit;
    std::optional<ExtraParamsConfiguration> ExtraParams;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

struct RetryConfiguration
{
    bool IsEnabled = false;
    SecondsList RetryTimeouts;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

struct LoadConfiguration
{
    // How long a load may stay without an answer; 0 is for ever.
    double NoResultTimeout = 0;
    // The wait before a load, by the number of failures before it.
    SecondsList LoadTimeouts;
    // Repeats a request that has no answer yet.
    std::optional<::RetryConfiguration> RetryConfiguration;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

// The game's own screen for an ad that does not start.
struct PlaceholderConfiguration
{
    bool IsEnabled = false;
    bool IsRewardGranted = false;
    // It takes no taps for so long, and gives up so long after that.
    double IgnoreTime = 0;
    double WaitTime = 0;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

struct ShowConfiguration
{
    // How long a show may stay without a result; 0 is for ever.
    double NoResultTimeout = 0;
    // How long a video waits for the second of "reward" and "hidden".
    double RewardAfterHideTimeout = 0;
    std::optional<::PlaceholderConfiguration> PlaceholderConfiguration;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

struct BannerLoadConfiguration
{
    // The library refreshes the banner, not the mediation service.
    bool IsManualLoadEnabled = false;
    // The wait after a load, and after one, two, … failures in a row.
    double LoadInterval = 0;
    SecondsList RetryIntervals;
    double NoResultTimeout = 0;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

// An ad unit and the format that it serves.
struct AdFormatConfiguration
{
    AdFormat Format = AdFormat::Unknown;
    std::optional<::AdUnitConfiguration> AdUnitConfiguration;

    // Empty when there is none.
    std::string AdUnit() const { return AdUnitConfiguration ? AdUnitConfiguration->AdUnit : ""; }
    // Whatever the case and the blanks around it.
    bool HasAdUnit(std::string_view adUnit) const;
};

struct FullscreenConfiguration : AdFormatConfiguration
{
    std::optional<::LoadConfiguration> LoadConfiguration;
    std::optional<::ShowConfiguration> ShowConfiguration;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

struct InterstitialConfiguration : FullscreenConfiguration
{
    InterstitialConfiguration() { Format = AdFormat::Inter; }
};

struct RewardedConfiguration : FullscreenConfiguration
{
    RewardedConfiguration() { Format = AdFormat::Reward; }
};

struct BannerConfiguration : AdFormatConfiguration
{
    BannerConfiguration() { Format = AdFormat::Banner; }

    std::optional<BannerLoadConfiguration> LoadConfiguration;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};
