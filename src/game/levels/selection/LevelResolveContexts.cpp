#include "game/levels/selection/LevelResolveContexts.h"

#include "game/daily/DailyLevelConfig.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/levels/database/CrosswordLevelsDatabase.h"

Dimensions MainLevelResolveContext::GetDimensionsMap()
{
    Dimensions values;
    _player.AddInventory(values);
    _player.AddMainProgress(values);
    return values;
}

Dimensions DailyLevelResolveContext::GetDimensionsMap()
{
    const DailyLevelConfig& config = _config.GetConfigData();
    Dimensions values;
    _player.AddInventory(values);
    values.Add("daily_start_fishes_count", config.StartFishesCount);
    values.Add("daily_max_words_count", config.MaxWordsCount);
    values.Add("daily_min_count_fishes", config.MinCountFishes);
    values.Add("daily_last_ids", ListDimension(_settings.GetLastDailyLevelIds()));
    values.Add("daily_passed_levels", _settings.PassedLevels.Get());
    return values;
}

Dimensions CrosswordLevelResolveContext::GetDimensionsMap()
{
    // After the last crossword, the dive repeats the ones above this number.
    constexpr int InfinityMinLevelId = 200;
    Dimensions values;
    _player.AddInventory(values);
    values.Add("total_level_id", _settings.CurrentLevelId.Get());
    values.Add("infinity_min_id", InfinityMinLevelId);
    values.Add("max_level_num", MaxLevelNumber(_levels));
    return values;
}
