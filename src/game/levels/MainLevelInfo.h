#pragma once

#include "game/levels/DefaultLevelInfoBase.h"

class LevelsPlayerSettings;
class PlayerSettings;

// A main level. Main levels are grouped into packs.
class MainLevelInfo : public DefaultLevelInfoBase
{
public:
    MainLevelInfo(
        int totalLevelId, ILevelSelectService& selectService, ILevelPostProcessService& postProcessService,
        const PacksConfig& packs, CommonLevelsDatabase& database, const RemoteValues& config, Random& random,
        PlayerSettings& player, LevelsPlayerSettings& settings);

    bool IsTutorialLevel() const override { return PackId == 0 && LevelInPackId < 2; }
    void SaveLevelInfoState() override;
    void SetLevelOpened(bool isOpened) override;
    bool IsReopen() const override;

protected:
    std::optional<LevelInfoState> TryLoadLevelInfoState() override;

private:
    PlayerSettings& _player;
    LevelsPlayerSettings& _settings;
};
