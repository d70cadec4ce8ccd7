#include "kit/time/timers/TimerView.h"

#include "kit/texts/LocalizationController.h"

#include <utility>

void TimerView::SetUnits(std::vector<TimeUnitFormat> units)
{
    _units = std::move(units);
    _shownSeconds = -1;
}

void TimerView::SetShortFormats(Phrase formats)
{
    _shortFormats = std::move(formats);
    _shownSeconds = -1;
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
    return _texts ? phrase.In(*_texts) : phrase.Text();
}

void TimerView::OnUpdate(float)
{
    if (!_controller)
        return;
    // A timer that is stopped says nothing.
    if (_controller->IsUpdateTimer() != _isRunning)
        ShowState();
    if (!_isRunning)
        return;
    const int seconds = _controller->TotalSeconds();
    if (std::exchange(_shownSeconds, seconds) != seconds)
        Find<Label>()->SetText(
            _shortFormats.IsEmpty() ? TimeText(seconds, _units) : ShortTimeText(seconds, TextOf(_shortFormats)));
}

void TimerView::ShowState()
{
    if (!_controller)
        return;
    _isRunning = _controller->IsUpdateTimer();
    for (const Ref<Node>& node : _timerObjects)
    {
        if (node)
            node->SetActive(_isRunning);
    }
    _shownSeconds = -1;
    if (!_isRunning && !_endText.IsEmpty())
        Find<Label>()->SetText(TextOf(_endText));
}
