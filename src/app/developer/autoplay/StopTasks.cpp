#include "app/developer/autoplay/StopTasks.h"

#include "app/developer/autoplay/MainGameAutoCompleter.h"
#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "game/play/GameLevelController.h"

Task<> StopByClickTask::Execute(CancelToken token)
{
    co_await Wait::Seconds(_settings.StartDelay, token);
    _isActive = true;
    _input->OnTouchEvent.Add(this, &StopByClickTask::OnClick);
    co_await UntilCancelled(token);
    _input->OnTouchEvent.Remove(this, &StopByClickTask::OnClick);
}

void StopByClickTask::OnClick()
{
    if (std::exchange(_isActive, false))
        _completer->SwitchState();
}

StopByExitTask::StopByExitTask(const MainGameAutoCompleteConfig& config, GameLevelController& levels)
    : AutoCompleteTask(config.StopByExitMainGameTaskSettings),
      _levels(levels)
{
}

Task<> StopByExitTask::Execute(CancelToken token)
{
    co_await Wait::Until([this] { return !CheckMainGame(); }, token);
    if (_completer->IsActive())
        _completer->SwitchState();
}

bool StopByExitTask::CheckMainGame() const
{
    return _levels && _levels->GetNode().IsActiveInTree();
}
