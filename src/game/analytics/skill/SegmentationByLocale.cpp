#include "game/analytics/skill/SegmentationByLocale.h"

#include "base/math/Arithmetic.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/analytics/skill/SegmentationRemoteConfig.h"
#include "game/levels/MainLevelInfo.h"

namespace
{
// Levels below this one are measured even while segmentation is disabled in the configuration.
constexpr int MaxLevelIdToGatherDataOnDisable = 20;

// Nothing when a level of the range is missing.
std::optional<float> AverageSeconds(const SegmentationData& data, const SegmentationRange& range)
{
    int count = 0;
    float sum = 0;
    for (const auto& [levelId, seconds] : data)
        if (levelId >= range.From && levelId <= range.To)
        {
            ++count;
            sum += float(seconds);
        }
    if (count == 0 || count != int64_t(range.To) - range.From + 1)
        return std::nullopt;
    return sum / float(count);
}

SkillSegmentType SegmentOfScore(float score, const SegmentationConfig& config)
{
    if (score <= float(config.FastThreshold))
        return SkillSegmentType::Fast;
    return score <= float(config.SlowThreshold) ? SkillSegmentType::Middle : SkillSegmentType::Slow;
}
}

SegmentationByLocale::SegmentationByLocale(
    std::string locale, SegmentationPlayerSettings& settings, const SegmentationRemoteConfig& config,
    AppAnalytics& analytics)
    : _locale(std::move(locale)),
      _settings(settings),
      _config(config),
      _analytics(analytics)
{
    _analytics.TrackSkillSegmentProperty(Segment());
}

SkillSegmentType SegmentationByLocale::Segment() const
{
    return _settings.GetSegment(_locale);
}

void SegmentationByLocale::OnLevelFinished(const LevelInfo& level)
{
    const SegmentationConfig& config = _config.GetConfigData();
    const int levelId = level.TotalLevelId;
    const bool isMeasured = levelId < MaxLevelIdToGatherDataOnDisable || config.IsEnabled;
    if (!isMeasured || !dynamic_cast<const MainLevelInfo*>(&level) || _settings.GetIsFinished(_locale))
        return Clear();
    if (config.Ranges.empty())
        return;

    SegmentationData data = _settings.LoadSegmentationData(_locale);
    if (!data.Contains(levelId))
    {
        data.Add(levelId, RoundToInt(level.ExtraData().PlayTime));
        _settings.SaveSegmentationData(data, _locale);
    }
    if (std::ranges::any_of(config.Ranges, [&](const SegmentationRange& range) { return levelId < range.To; }))
        return;
    CalculateSegment(levelId);
    Finish();
}

void SegmentationByLocale::CalculateSegment(int levelId)
{
    const SegmentationConfig& config = _config.GetConfigData();
    const SegmentationData data = _settings.LoadSegmentationData(_locale);
    std::vector<std::pair<SegmentationRange, float>> averages;
    float score = 0;
    for (const SegmentationRange& range : config.Ranges)
    {
        const std::optional<float> average = AverageSeconds(data, range);
        if (!average)
            return _analytics.TrackSkillSegmentSkipEven();
        averages.emplace_back(range, *average);
        score += *average * range.Weight;
    }
    const SkillSegmentType segment = SegmentOfScore(score, config);
    _settings.SetSegment(_locale, segment);
    _analytics.TrackSkillSegmentProperty(segment);
    _analytics.TrackSkillSegmentAssignedEvent(averages, score, segment, levelId, _locale);
}

void SegmentationByLocale::Finish()
{
    _settings.SetIsFinished(_locale, true);
    Clear();
}

void SegmentationByLocale::Clear()
{
    _settings.DeleteSegmantationData(_locale);
}
