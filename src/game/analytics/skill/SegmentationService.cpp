#include "game/analytics/skill/SegmentationService.h"

#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"

SegmentationService::SegmentationService(
    SegmentationPlayerSettings& settings, const SegmentationRemoteConfig& config, AppAnalytics& analytics,
    const PlayerSettings& player, GlobalEventManager& events)
    : _settings(settings),
      _config(config),
      _analytics(analytics)
{
    events.OnLocaleChanged.Add(this, &SegmentationService::OnLocaleChanged);
    OnLocaleChanged(player.LocaleName);
}

void SegmentationService::OnLevelFinished(const LevelInfo& level)
{
    _guard([&] { _current->OnLevelFinished(level); });
}

void SegmentationService::OnLocaleChanged(const std::string& locale)
{
    _current.emplace(locale, _settings, _config, _analytics);
}
