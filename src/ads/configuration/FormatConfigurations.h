#pragma once

#include "ads/AdFormat.h"
#include "ads/configuration/AdParamValidationResult.h"
#include "base/collections/OrderedMap.h"

#include <optional>
#include <vector>

class Archive;

// How one ad unit is loaded and shown. All times are in seconds. Members that the document may omit are optional, so
// that the validation can tell "missing" from "empty"; a record that has passed the validation is trusted.

using ExtraParamsMap = std::optional<OrderedMap<std::string, std::string>>;
using SecondsList = std::optional<std::vector<double>>;

// The entry for this attempt, counted from 0; beyond the end of the list, the last one. The list must not be empty.
template <class T>
const T& EntryForAttempt(const std::vector<T>& list, int attempt)
{
    return list.at(attempt < 0 ? 0 : std::min(size_t(attempt), list.size() - 1));
}

// Parameters that are passed to the mediation service unchanged.
struct ExtraParamsConfiguration
{
    ExtraParamsMap ExtraParams;
    ExtraParamsMap LocalExtraParams;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const { return AdParamValidationResult::Valid(); }
};

struct AdUnitConfiguration
{
    // Reading trims it and converts it to lower case.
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
    // How long a load may stay unanswered; 0 means no limit.
    double NoResultTimeout = 0;
    // The wait before a load. The number of failures so far chooses the entry.
    SecondsList LoadTimeouts;
    // When to repeat a request that has not been answered yet.
    std::optional<::RetryConfiguration> RetryConfiguration;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

// The game's own screen, which takes the place of an ad that does not start.
struct PlaceholderConfiguration
{
    bool IsEnabled = false;
    bool IsRewardGranted = false;
    // The screen ignores taps for IgnoreTime, then waits for one for at most WaitTime.
    double IgnoreTime = 0;
    double WaitTime = 0;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

struct ShowConfiguration
{
    // How long a show may stay without a result; 0 means no limit.
    double NoResultTimeout = 0;
    // After a video, "reward" and "hidden" come in any order. This limits the wait for the second of them.
    double RewardAfterHideTimeout = 0;
    std::optional<::PlaceholderConfiguration> PlaceholderConfiguration;

    void Fields(Archive& a);
    AdParamValidationResult IsValid() const;
};

struct BannerLoadConfiguration
{
    // If true, the library refreshes the banner instead of the mediation service.
    bool IsManualLoadEnabled = false;
    // The wait after a successful load. RetryIntervals has the waits after one, two, … failures in a row.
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

    // Empty if the record names no ad unit.
    std::string AdUnit() const { return AdUnitConfiguration ? AdUnitConfiguration->AdUnit : ""; }
    // Ignores case and surrounding blanks.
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
