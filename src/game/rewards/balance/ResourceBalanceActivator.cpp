#include "game/rewards/balance/ResourceBalanceActivator.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/progress/QuestsEvents.h"
#include "game/rewards/balance/ResourceBalanceAnalyticData.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"

ResourceBalanceActivator::ResourceBalanceActivator(
    ResourceBalanceConfigProvider& config, PlayerSettings& player, SegmentationPlayerSettings& segmentation,
    GlobalEventManager& events, QuestsEvents& quests, AppAnalytics& analytics)
    : _player(player),
      _segmentation(segmentation),
      _analytics(analytics),
      _config(config.GetConfig()),
      _activity(AreConditionsMet())
{
    config.OnConfigChanged.Add(this, &ResourceBalanceActivator::OnConfigChanged);
    events.OnPlayerSettingsRestored.Add(this, &ResourceBalanceActivator::UpdateActivity);
    events.OnLocaleChanged.Add(this, &ResourceBalanceActivator::UpdateActivity);
    quests.OnLevelComplete.Add(this, &ResourceBalanceActivator::UpdateActivity);
    segmentation.OnSegmentationChange.Add(this, &ResourceBalanceActivator::UpdateActivity);
}

bool ResourceBalanceActivator::IsMechanicActive(ResourceBalanceMechanicType mechanic) const
{
    const bool* isEnabled = _config.MechanicData.EnabledMechanics.Find(mechanic);
    return isEnabled && *isEnabled;
}

bool ResourceBalanceActivator::AreConditionsMet() const
{
    const int level = _player.TotalLevelId;
    const bool isInWindow = _config.LevelData.LevelStart <= level && level <= _config.LevelData.LevelEnd;
    return _config.Enabled && isInWindow && Segment() != SkillSegmentType::None;
}

SkillSegmentType ResourceBalanceActivator::Segment() const
{
    return _segmentation.GetSegment(_player.LocaleName);
}

void ResourceBalanceActivator::UpdateActivity()
{
    const bool isActive = AreConditionsMet();
    if (std::exchange(_activity, isActive) == isActive)
        return;
    if (!isActive)
        _analytics.TrackResourceBalanceDisable({Segment()});
    OnActiveChanged(isActive);
}

void ResourceBalanceActivator::OnConfigChanged(const ResourceBalanceConfig& config)
{
    _config = config;
    OnMechanicActiveChanged(config.MechanicData.EnabledMechanics);
    UpdateActivity();
}
