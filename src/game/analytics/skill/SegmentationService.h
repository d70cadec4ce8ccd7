#pragma once

#include "game/analytics/ReportGuard.h"
#include "game/analytics/skill/SegmentationByLocale.h"

#include <optional>

class GlobalEventManager;
class PlayerSettings;

// Divides players into segments by how fast they complete levels, separately for each language. No call throws.
class SegmentationService : public Object
{
public:
    SegmentationService(
        SegmentationPlayerSettings& settings, const SegmentationRemoteConfig& config, AppAnalytics& analytics,
        const PlayerSettings& player, GlobalEventManager& events);

    // The segment in the current language.
    SkillSegmentType Segment() const { return _current->Segment(); }
    void OnLevelStart(int /*levelId*/) {}
    // Must be called for every level, in the frame that saves it. A missing level costs the player the segment.
    void OnLevelFinished(const LevelInfo& level);

private:
    void OnLocaleChanged(const std::string& locale);

    SegmentationPlayerSettings& _settings;
    const SegmentationRemoteConfig& _config;
    AppAnalytics& _analytics;
    std::optional<SegmentationByLocale> _current;
    ReportGuard _guard{"skill segment"};
};
