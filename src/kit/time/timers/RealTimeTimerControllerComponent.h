#pragma once

#include "engine/nodes/Component.h"
#include "kit/time/timers/RealTimeTimerController.h"

// A countdown in real time that notices its end by itself, as long as its node is active.
class RealTimeTimerControllerComponent : public Component, public ITimerController
{
public:
    explicit RealTimeTimerControllerComponent(std::string timerName) : _timerName(std::move(timerName)) {}
    void Construct(const RealTimeTimerFactory& factory) { _timer = factory.NewTimer(_timerName); }

    void OnCreate() override
    {
        _timer->OnTimerStart.Add(this, [](RealTimeTimerControllerComponent& self) { self.OnTimerStart(); });
        _timer->OnTimerEnd.Add(this, [](RealTimeTimerControllerComponent& self) { self.OnTimerEnd(); });
        UpdateTimer();
    }
    void OnUpdate(float) override { UpdateTimer(); }

    void StartTimer(DateTime start, TimeSpan interval) { _timer->StartTimer(start, interval); }
    void StopTimer() { _timer->StopTimer(); }
    void SetInterval(TimeSpan interval) { _timer->SetInterval(interval); }
    void ChangeInterval(TimeSpan interval) { SetInterval(interval); }
    void UpdateTimer() { _timer->UpdateTimer(); }
    void ClearEventHandlers()
    {
        if (_timer)
            _timer->ClearEventHandlers();
    }

    int TotalSeconds() const override { return _timer->TotalSeconds(); }
    bool IsUpdateTimer() const override { return _timer->IsUpdateTimer(); }
    std::optional<DateTime> StartTimestamp() const { return _timer->StartTimestamp(); }
    std::optional<TimeSpan> Interval() const { return _timer->Interval(); }
    std::optional<DateTime> EndTimestamp() const { return _timer->EndTimestamp(); }
    std::optional<DateTime> GetLastEndTime() const { return _timer ? _timer->GetLastEndTime() : std::nullopt; }

private:
    std::string _timerName;
    std::unique_ptr<RealTimeTimerController> _timer;
};
