#pragma once

#include "base/container/Service.h"
#include "game/daily/starday/DailyMechanicTypeAdapter.h"
#include "kit/player/Saved.h"

class PlayerSettings;

// The saved state of the bonus rules. Only IsGameTutorialShown is part of the cloud save.
class DailyMechanicPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<DateTime> EndDate(DailyMechanicType type) { return {this, KeyOf("_DailyMechanicEndDateDate", type)}; }

    Saved<bool> IsShowDialogTutorial(DailyMechanicType type)
    {
        return {this, KeyOf("_DailyMechanicIsShowDialogTutorial", type), true};
    }

    // How many stars were collected since the last report.
    Saved<int> CollectedElementsCount(DailyMechanicType type)
    {
        return {this, KeyOf("_DailyMechanicCollectedElements", type)};
    }

    // Each language has a value of its own.
    Saved<bool> IsGameTutorialShown(DailyMechanicType type);

private:
    static std::string KeyOf(const std::string& prefix, DailyMechanicType type)
    {
        return prefix + "_" + EnumName(type);
    }

    Service<PlayerSettings> _player;
};
