#pragma once

#include "game/levels/DefaultLevelInfoBase.h"

class AppAnalytics;
class DailyLevelPlayerSettings;

// The level of the day that the player has selected in the calendar.
class DailyLevelInfo : public DefaultLevelInfoBase
{
public:
    DailyLevelInfo(
        ILevelSelectService& selectService, ILevelPostProcessService& postProcessService, const PacksConfig& packs,
        CommonLevelsDatabase& database, const RemoteValues& config, Random& random, DailyLevelPlayerSettings& settings,
        AppAnalytics& analytics);

    // Whether the player has already played part of this level.
    bool IsLevelStarted = false;
    // The stars earned by completing the level.
    int StarsCount = 0;
    // Whether the number of passed levels already includes this one.
    bool IsPassed = false;

    void SaveLevelInfoState() override;
    void SetLevelOpened(bool isOpened) override;
    bool IsReopen() const override;

protected:
    std::vector<std::string> LoadWords(const std::string& levelId, std::string& packId) override;
    std::optional<LevelInfoState> TryLoadLevelInfoState() override;

private:
    DailyLevelPlayerSettings& _settings;
    AppAnalytics& _analytics;
};
