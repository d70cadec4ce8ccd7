#include "game/levels/selection/LevelPostProcessServices.h"

#include "base/log/ExceptionLog.h"
#include "base/text/Split.h"
#include "game/analytics/AppAnalytics.h"
#include "game/levels/LevelWords.h"
#include "game/levels/selection/LevelBalanceSystemConfig.h"
#include "game/play/wheel/zones/WordWheelConfig.h"
#include "kit/application/Consts.h"
#include "kit/player/PlayerSettings.h"

MainLevelPostProcessService::MainLevelPostProcessService(
    LevelPostProcessContext& context, const LevelBalanceSystemRemoteConfig& config, ScriptServices& services,
    const PlayerSettings& player, AppAnalytics& analytics, const WordWheelRemoteConfig& wheel)
    : LevelScript(
          {"MainLevelPostProcessService", "post_process_main_level_lua_script",
           Consts::MainResourcesPostProcessScriptPath, "processWords"},
          context, services),
      _context(context),
      _config(config),
      _player(player),
      _analytics(analytics),
      _wheel(wheel)
{
}

std::vector<std::string> MainLevelPostProcessService::ProcessWords(
    const std::string& levelId, const std::vector<std::string>& words, bool& isEnabled)
{
    isEnabled = IsEnabled(int(words.size()));
    if (!isEnabled)
        return words;
    _context.SetLevel(levelId, words);
    const auto answer = Execute();
    const std::vector<std::string> processed = Split(answer.value_or(""), ";");
    if (answer && answer->size() <= LevelWords::MaxBytes && CanBePlayed(processed))
        return processed;
    ExceptionLog::Write(
        "words of a level", answer ? "the script's words for " + levelId + " cannot be played"
                                   : "Can't execute default ILevelPostProcessor");
    isEnabled = false;
    return words;
}

bool MainLevelPostProcessService::CanBePlayed(const std::vector<std::string>& words) const
{
    return LevelWords::CanBeFound(words) &&
           _wheel.GetConfigData().Patterns.Contains(int(LevelWords::WheelLetters(words).size()));
}

bool MainLevelPostProcessService::IsEnabled(int wordsCount) const
{
    const LevelBalanceSystemConfig& config = _config.GetConfigData();
    const int level = _player.TotalLevelId;
    return config.IsEnabled && level >= config.StartLevelId && level <= config.EndLevelId &&
           wordsCount > config.LevelWordCountMin;
}

void MainLevelPostProcessService::OnLevelComplete(const std::string& locale, int totalLevelId)
{
    const LevelBalanceSystemConfig& config = _config.GetConfigData();
    if (config.IsEnabled && totalLevelId == config.EndLevelId)
        _analytics.TrackLevelBalanceSystemDisabledEvent(locale, totalLevelId);
}
