#pragma once

#include "game/levels/selection/ILevelSelectService.h"
#include "game/levels/selection/LevelPostProcessContext.h"
#include "game/levels/selection/LevelScript.h"

class AppAnalytics;
class PlayerSettings;
class WordWheelRemoteConfig;

// Lets a script change the words of main levels if the configuration allows it.
class MainLevelPostProcessService : public LevelScript, public ILevelPostProcessService
{
public:
    MainLevelPostProcessService(
        LevelPostProcessContext& context, const LevelBalanceSystemRemoteConfig& config, ScriptServices& services,
        const PlayerSettings& player, AppAnalytics& analytics, const WordWheelRemoteConfig& wheel);

    std::vector<std::string> ProcessWords(
        const std::string& levelId, const std::vector<std::string>& words, bool& isEnabled) override;
    // Reports when the player has completed the last level whose words may change.
    void OnLevelComplete(const std::string& locale, int totalLevelId);

private:
    bool IsEnabled(int wordsCount) const;
    bool CanBePlayed(const std::vector<std::string>& words) const;

    LevelPostProcessContext& _context;
    const LevelBalanceSystemRemoteConfig& _config;
    const PlayerSettings& _player;
    AppAnalytics& _analytics;
    const WordWheelRemoteConfig& _wheel;
};

// Daily levels and crosswords keep their words.
class UnchangedWordsService : public Object, public ILevelPostProcessService
{
public:
    std::vector<std::string> ProcessWords(
        const std::string&, const std::vector<std::string>& words, bool& isEnabled) override
    {
        isEnabled = false;
        return words;
    }
};
