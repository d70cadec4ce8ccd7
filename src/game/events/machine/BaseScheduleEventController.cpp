#include "game/events/machine/BaseScheduleEventController.h"

#include "base/log/Dbg.h"
#include "game/events/machine/EventMechanicsPlayerSettings.h"
#include "kit/time/MyDtTime.h"

// The previous event may have disappeared without OnFinish, so its flag is reset here as well.
void BaseScheduleEventController::OnStart(EventRecord event)
{
    _event = std::move(event);
    _mechanics.SetFinalDialogShown(_event->EventMechanicType, false);
    OnStart();
}

void BaseScheduleEventController::OnRestore(EventRecord event)
{
    _event = std::move(event);
    OnRestore();
}

void BaseScheduleEventController::OnFinish()
{
    _mechanics.SetFinalDialogShown(_event->EventMechanicType, false);
    Finished();
}

bool BaseScheduleEventController::CanBeEnded() const
{
    if (!IsExpired() || HasReward() || !IsFinalDialogShown())
        return false;
    Dbg::Log("[EventMachine]: Event can be ended " + EnumName(Type()));
    return true;
}

void BaseScheduleEventController::FinalizeEvent()
{
    SetFinalized(true);
    OnFinalizedEvent();
}

bool BaseScheduleEventController::IsFinalDialogShown() const
{
    return _mechanics.GetFinalDialogShown(_event->EventMechanicType);
}

void BaseScheduleEventController::OnFinalDialogShown()
{
    Dbg::Log("[EventMachine]: FinalDialogShown " + EnumName(Type()));
    _mechanics.SetFinalDialogShown(_event->EventMechanicType, true);
}

std::function<bool()> BaseScheduleEventController::WhileEventExists() const
{
    return [event = Ref(*this), record = _event] { return event && event->HasEvent() && event->_event == record; };
}

std::function<bool()> BaseScheduleEventController::WhileRunning() const
{
    return [exists = WhileEventExists(), event = Ref(*this)] { return exists() && !event->IsExpired(); };
}

TimeSpan BaseScheduleEventController::SpendTime() const
{
    return _time.ElapsedTime(StartDate());
}
