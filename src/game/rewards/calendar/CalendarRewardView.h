#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class BaseDialogController;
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

    void Construct(
        CalendarRewardController& calendar, const CalendarRewardPlayerSettings& settings,
        const SoftLaunchController& gates, DialogsManager& dialogs);

    void OnOpenClick();

    void Unlock() override;
    void ShowLocked(int unLockLevelId) override;
    void LockBack(int) override { GetNode().SetActive(false); }

private:
    CalendarRewardController* _calendar = nullptr;
    const CalendarRewardPlayerSettings* _settings = nullptr;
    const SoftLaunchController* _gates = nullptr;
    DialogsManager* _dialogs = nullptr;
};

// Opens the newer dialog or the classic one, as the gates say.
BaseDialogController& ShowCalendarDialog(DialogsManager& dialogs, const SoftLaunchController& gates);
