#pragma once

#include "game/daily/DailyMechanicType.h"
#include "kit/player/Saved.h"

class LevelInfo;

// Knows the bonus rule of the day.
class DailyMechanicsController : public Object
{
public:
    DailyMechanicType CurrentMechanic() const { return DailyMechanicType::None; }
    // Until the next midnight.
    void Activate(DailyMechanicType) {}
    bool IsUnlock(DailyMechanicType) const { return false; }
};

// Brings that rule into a level.
class DailyMechanicsGameManager : public Object
{
public:
    void SetupMechanics(LevelInfo&) {}
};

// Shows it on the final screen.
class EventStateController : public Object
{
public:
    void Initialize() {}
    void SetupState() {}
};

class DailyMechanicPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> IsShowDialogTutorial(DailyMechanicType type)
    {
        return {this, "_DailyMechanicIsShowDialogTutorial_" + EnumName(type), true};
    }
};
