#include "game/rewards/calendar/CalendarRewardView.h"

#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/rewards/calendar/CalendarNewDialogController.h"
#include "game/rewards/calendar/CalendarRewardController.h"
#include "game/rewards/calendar/classic/CalendarRewardDialogController.h"
#include "game/screens/MenuColumns.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/DialogsManager.h"

CalendarRewardView& CalendarRewardView::Build(MenuColumns& columns)
{
    Button& button = columns.AddMenuButton(MenuPlace::Calendar, "icons/gift", "MainMenu.Calendar").RoundButton;
    Node& node = button.GetNode();
    node.SetName("CalendarButton");
    node.SetActive(false);
    auto& view = node.Add<CalendarRewardView>();
    node.Add<ElementUnLocker>(UnLockElementType::CalendarReward, view, UnLockerUpdateEvent::OnMainMenuEnable);
    button.OnClick.Add(&view, &CalendarRewardView::OnOpenClick);
    return view;
}

void CalendarRewardView::OnOpenClick()
{
    ShowCalendarDialog(*_dialogs, *_gates);
}

void CalendarRewardView::Unlock()
{
    _calendar->Unlock();
    GetNode().SetActive(_settings->IsUnlock && _gates->IsUnlocked(SoftLaunchMechanicType::CalendarOld));
}

void CalendarRewardView::ShowLocked(int)
{
    GetNode().SetActive(_gates->IsUnlocked(SoftLaunchMechanicType::CalendarOld));
}

bool IsCalendarOn(const SoftLaunchController& gates)
{
    return gates.IsUnlocked(SoftLaunchMechanicType::CalendarOld) ||
           gates.IsUnlocked(SoftLaunchMechanicType::CalendarNew);
}

void ShowCalendarDialog(DialogsManager& dialogs, const SoftLaunchController& gates)
{
    if (gates.IsUnlocked(SoftLaunchMechanicType::CalendarNew))
        dialogs.ShowDialog<CalendarNewDialogController>();
    else
        dialogs.ShowDialog<CalendarRewardDialogController>();
}
