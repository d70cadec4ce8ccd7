#pragma once

#include "base/objects/Object.h"
#include "game/analytics/SkillSegmentType.h"

class AppAnalytics;
class LevelInfo;
class SegmentationPlayerSettings;
class SegmentationRemoteConfig;

// Measures the player's first main levels in one language, and after the last of them decides on the segment.
class SegmentationByLocale
{
public:
    // Reports the segment that the language has so far.
    SegmentationByLocale(
        std::string locale, SegmentationPlayerSettings& settings, const SegmentationRemoteConfig& config,
        AppAnalytics& analytics);

    SkillSegmentType Segment() const;
    // A level that is not measured, such as a daily level, deletes everything measured so far.
    void OnLevelFinished(const LevelInfo& level);

private:
    // Without the time of every level in the ranges there is no segment.
    void CalculateSegment(int levelId);
    void Finish();
    void Clear();

    const std::string _locale;
    SegmentationPlayerSettings& _settings;
    const SegmentationRemoteConfig& _config;
    AppAnalytics& _analytics;
};
