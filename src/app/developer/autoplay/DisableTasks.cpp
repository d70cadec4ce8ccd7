#include "app/developer/autoplay/DisableTasks.h"

#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/Advertise.h"
#include "game/advertising/formats/AdBannerController.h"
#include "game/play/wheel/CombineCharacterController.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/DialogsManager.h"

Task<> DisableAdsTask::Execute(CancelToken token)
{
    _advertise->IsNoAdsOverridden = true;
    _ads->Banner().Hide();
    co_await UntilCancelled(token);
    _advertise->IsNoAdsOverridden = false;
}

DisableInteractionTask::DisableInteractionTask(
    const MainGameAutoCompleteConfig& config, CombineCharacterController& wheel)
    : AutoCompleteTask(config.DisableInteractionTaskSettings),
      _wheel(wheel.GetNode())
{
}

// Keeps a lock of its own beside the game's, so that no touch slips through when that ends. The wheel would remember a
// finger that waits for the end of a lock, so it stays untouchable until the end of the frame in which the robot stops.
Task<> DisableInteractionTask::Execute(CancelToken token)
{
    _isLocking = true;
    _wheel->SetTouchable(false);
    try
    {
        for (;; co_await Wait::NextFrame(token))
            _input->Lock(*this);
    }
    catch (const TaskCancelled&)
    {
        _isLocking = false;
        _input->Unlock(*this);
    }
    co_await Wait::EndOfFrame();
    if (_wheel && !_isLocking)
        _wheel->SetTouchable(true);
}

bool DisableInteractionTask::IsLockedByGame()
{
    _input->Unlock(*this);
    const bool isLocked = _input->IsLocked();
    if (_isLocking)
        _input->Lock(*this);
    return isLocked;
}

bool DisableInteractionTask::IsScreenFree()
{
    return !IsLockedByGame() && !_dialogs->IsExistDialogs() && !_tutorials->HasAnyActiveTutorial();
}
