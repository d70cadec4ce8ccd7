#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class CalendarRewardController;
class CalendarRewardPlayerSettings;
class DialogsManager;
class MenuColumns;
class SoftLaunchController;

// The button of the login calendar on the main menu. The calendar begins when its level is reached.
class CalendarRewardView : public Component, public ILockableElement
{
public:
    static CalendarRewardView& Build(MenuColumns& columns);

    void OnOpenClick();

    void Unlock() override;
    void ShowLocked(int unLockLevelId) override;
    void LockBack(int) override { GetNode().SetActive(false); }

private:
    Service<CalendarRewardController> _calendar;
    Service<const CalendarRewardPlayerSettings> _settings;
    Service<const SoftLaunchController> _gates;
    Service<DialogsManager> _dialogs;
};

// The calendar is off only if both of its gates are closed.
bool IsCalendarOn(const SoftLaunchController& gates);
// Opens the newer dialog or the classic one, as the gates say.
void ShowCalendarDialog(DialogsManager& dialogs, const SoftLaunchController& gates);
