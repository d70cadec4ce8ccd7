#pragma once

#include "game/analytics/ReportGuard.h"
#include "game/analytics/skill/SegmentationByLocale.h"

#include <optional>

class GlobalEventManager;
class PlayerSettings;

// Sorts players by how fast they find words, in each language anew. No call throws.
class SegmentationService : public Object
{
public:
    SegmentationService(
        SegmentationPlayerSettings& settings, const SegmentationRemoteConfig& config, AppAnalytics& analytics,
        const PlayerSettings& player, GlobalEventManager& events);

    // In the language that is played now.
    SkillSegmentType Segment() const { return _current->Segment(); }
    void OnLevelStart(int /*levelId*/) {}
    // For every kind of level, in the frame that saves the progress: a gap would cost the player the segment.
    void OnLevelFinished(const LevelInfo& level);

private:
    void OnLocaleChanged(const std::string& locale);

    SegmentationPlayerSettings& _settings;
    const SegmentationRemoteConfig& _config;
    AppAnalytics& _analytics;
    std::optional<SegmentationByLocale> _current;
    ReportGuard _guard{"skill segment"};
};
