#pragma once

#include "base/container/Service.h"
#include "game/daily/starday/DailyMechanicTypeAdapter.h"
#include "kit/player/Saved.h"

class PlayerSettings;

// What is kept of the bonus rules of a day. It stays on the device.
class DailyMechanicPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<DateTime> EndDate(DailyMechanicType type) { return {this, KeyOf("_DailyMechanicEndDateDate", type)}; }

    Saved<bool> IsShowDialogTutorial(DailyMechanicType type)
    {
        return {this, KeyOf("_DailyMechanicIsShowDialogTutorial", type), true};
    }

    // Since the last report.
    Saved<int> CollectedElementsCount(DailyMechanicType type)
    {
        return {this, KeyOf("_DailyMechanicCollectedElements", type)};
    }

    // In this language.
    Saved<bool> IsGameTutorialShown(DailyMechanicType type);

private:
    static std::string KeyOf(const std::string& prefix, DailyMechanicType type)
    {
        return prefix + "_" + EnumName(type);
    }

    Service<PlayerSettings> _player;
};
