#include "kit/time/timers/TimerView.h"

#include "kit/texts/LocalizationController.h"

#include <utility>

void TimerView::SetUnits(std::vector<TimeUnitFormat> units, std::string separator)
{
    _units = std::move(units);
    _separator = std::move(separator);
    _shownSeconds = -1;
}

void TimerView::SetLocalizedFormats(Phrase formats)
{
    _localizedFormats = std::move(formats);
    _shownSeconds = -1;
}

void TimerView::SetTimeKey(std::string key)
{
    _timeKey = std::move(key);
    _shownSeconds = -1;
}

void TimerView::SetShortFormats(Phrase formats)
{
    _shortFormats = std::move(formats);
    _shownSeconds = -1;
}

void TimerView::SetDayFormats(Phrase formats)
{
    SetShortFormats(std::move(formats));
    _hasLastDayClock = true;
}

void TimerView::SetEndText(Phrase text)
{
    _endText = std::move(text);
    ShowState();
}

void TimerView::AddTimerObject(Node& node)
{
    _timerObjects.push_back(node);
    node.SetActive(_controller && _controller->IsUpdateTimer());
}

void TimerView::Initialize(ITimerController& controller)
{
    RemoveTimerController();
    _controller = controller;
    controller.OnTimerStart.Add(this, &TimerView::ShowState);
    controller.OnTimerEnd.Add(this, &TimerView::ShowState);
    ShowState();
}

void TimerView::RemoveTimerController()
{
    if (!_controller)
        return;
    _controller->OnTimerStart.Remove(this, &TimerView::ShowState);
    _controller->OnTimerEnd.Remove(this, &TimerView::ShowState);
    _controller = nullptr;
}

void TimerView::OnEnable()
{
    if (_texts)
        _texts->OnLanguageChange.Add(this, &TimerView::ShowState);
    ShowState();
}

void TimerView::OnDisable()
{
    if (_texts)
        _texts->OnLanguageChange.Remove(this, &TimerView::ShowState);
}

std::string TimerView::TextOf(const Phrase& phrase) const
{
    return _texts ? phrase.Translate(*_texts) : phrase.Text();
}

void TimerView::OnUpdate(float)
{
    if (!_controller || _isLocked)
        return;
    // A timer raises no event when it is stopped.
    if (_controller->IsUpdateTimer() != _isRunning)
        ShowState();
    if (_isRunning)
        SetTime(_controller->TotalSeconds());
}

void TimerView::UpdateTimer(bool setInitialTime)
{
    ShowState();
    if (setInitialTime)
        OnUpdate(0);
}

void TimerView::SetTime(int totalSeconds)
{
    if (_shownSeconds >= 0 && std::abs(totalSeconds - _shownSeconds) < _updatePeriodicity)
        return;
    _shownSeconds = totalSeconds;
    Text().SetText(ConvertTimeToString(totalSeconds));
}

std::string TimerView::ConvertTimeToString(int seconds) const
{
    const auto units = _localizedFormats.IsEmpty() ? _units : WithFormats(_units, TextOf(_localizedFormats));
    constexpr int day = 86'400;
    const bool isShort = !_shortFormats.IsEmpty() && (!_hasLastDayClock || seconds >= day);
    const std::string time =
        isShort ? ShortTimeText(seconds, TextOf(_shortFormats)) : TimeText(seconds, units, _separator);
    return _timeKey.empty() ? time : TextOf(Phrase::Key(_timeKey, time));
}

void TimerView::SetEnableTimerObjects(bool isEnabled)
{
    for (const Ref<Node>& node : _timerObjects)
        if (node)
            node->SetActive(isEnabled);
}

void TimerView::ShowState()
{
    if (!_controller || _isLocked)
        return;
    _isRunning = _controller->IsUpdateTimer();
    SetEnableTimerObjects(_isRunning);
    _shownSeconds = -1;
    if (!_isRunning && !_endText.IsEmpty())
        Text().SetText(TextOf(_endText));
}
