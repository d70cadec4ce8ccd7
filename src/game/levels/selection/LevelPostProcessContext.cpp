#include "game/levels/selection/LevelPostProcessContext.h"

#include "game/analytics/skill/SegmentationService.h"
#include "game/levels/database/CommonLevelsDatabase.h"
#include "game/levels/selection/LevelBalanceSystemConfig.h"

Dimensions LevelPostProcessContext::GetDimensionsMap()
{
    const LevelBalanceSystemConfig& config = _config.GetConfigData();
    const SkillSegmentType segment = _segmentation.Segment();
    const bool isKnown = segment != SkillSegmentType::None;
    const auto& modifiable = _levels.GetMetadata(_levelId).Modifiable;

    Dimensions values;
    values.Add("segment_rate", isKnown ? double(config.SegmentRate.At(segment)) : 0.0);
    values.Add("use_hardest_words_first", isKnown ? config.UseHardestWordsFirst.At(segment) : true);
    values.Add("modifiable_words", modifiable ? Json::Parse(WriteRecord(*modifiable)) : Json());
    values.Add("words", ListDimension(_words));
    _player.AddInventory(values);
    _player.AddMainProgress(values);
    return values;
}
