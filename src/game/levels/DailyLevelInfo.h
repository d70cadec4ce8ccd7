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

    // Whether the player has played a part of it before.
    bool IsLevelStarted = false;
    // What the level brought when it was completed.
    int StarsCount = 0;
    // It counts among the passed levels already.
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
