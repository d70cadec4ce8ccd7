#include "game/levels/selection/LevelPostProcessServices.h"

#include "base/log/ExceptionLog.h"
#include "base/text/Split.h"
#include "game/analytics/AppAnalytics.h"
#include "game/levels/selection/LevelBalanceSystemConfig.h"
#include "kit/application/Consts.h"
#include "kit/player/PlayerSettings.h"

MainLevelPostProcessService::MainLevelPostProcessService(
    LevelPostProcessContext& context, const LevelBalanceSystemRemoteConfig& config, ScriptSources& sources,
    const PlayerSettings& player, AppAnalytics& analytics)
    : LevelScript(
          {"MainLevelPostProcessService", "post_process_main_level_lua_script",
           Consts::MainResourcesPostProcessScriptPath, "processWords"},
          context, sources),
      _context(context),
      _config(config),
      _player(player),
      _analytics(analytics)
{
}

std::vector<std::string> MainLevelPostProcessService::ProcessWords(
    const std::string& levelId, const std::vector<std::string>& words, bool& isEnabled)
{
    isEnabled = IsEnabled(int(words.size()));
    if (!isEnabled)
        return words;
    _context.SetLevel(levelId, words);
    if (const auto processed = Execute())
        return Split(*processed, ";");
    ExceptionLog::Write("words of a level", "Can't execute default ILevelPostProcessor");
    isEnabled = false;
    return words;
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
