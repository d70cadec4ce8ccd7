#include "app/developer/autoplay/ContinueMainGameTask.h"

#include "app/developer/autoplay/DisableTasks.h"
#include "base/text/Format.h"
#include "engine/frame/Wait.h"
#include "game/levels/LevelEvents.h"
#include "game/mainlevels/finish/MainLevelFinalScreenController.h"
#include "game/play/GameLevelController.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/screen/RewardScreenController.h"
#include "kit/player/PlayerSettings.h"

Task<> ContinueMainGameTask::Execute(CancelToken token)
{
    CreateScreenshotDirectory();
    _token = token;
    _events->OnLevelComplete.Add(this, &ContinueMainGameTask::OnLevelComplete);
    _events->OnFinalScreenShown.Add(this, &ContinueMainGameTask::OnFinalScreenShown);
    _events->OnLevelStart.Add(this, &ContinueMainGameTask::OnLevelStart);
    ConfirmRewardScreens(token);
    // The robot may be started on a final screen.
    if (!_levels->IsPlaying())
        OnFinalScreenShown();
    co_await UntilCancelled(token);
    _events->OnLevelComplete.RemoveAll(this);
    _events->OnFinalScreenShown.RemoveAll(this);
    _events->OnLevelStart.RemoveAll(this);
}

void ContinueMainGameTask::OnLevelComplete()
{
    TakeScreenshot(Format("LevelId_{0}", _playerSettings->TotalLevelId.Get()), _token);
}

// A short final screen continues by itself, so the robot stops trying when the next level starts.
void ContinueMainGameTask::OnFinalScreenShown()
{
    _finalScreenCancellation.Cancel();
    _finalScreenCancellation = CancelSource(_token);
    ContinueMainGame(_finalScreenCancellation.Token());
}

Task<> ContinueMainGameTask::ContinueMainGame(CancelToken token)
{
    const Ref<MainLevelFinalScreenController> finalScreen =
        _levels->GetNode().FindInSubtree<MainLevelFinalScreenController>();
    co_await Wait::Seconds(_settings.RewardScreenWait, token);
    // The final screen ignores attempts to continue until it is complete, so the robot repeats them.
    while (finalScreen)
    {
        co_await Wait::Seconds(_settings.RestartDelay, token);
        if (finalScreen && !FindRewardScreen() && _interaction->IsScreenFree())
            finalScreen->Continue();
    }
}

// A reward screen ignores steps that it is not ready for, so the robot repeats them until it closes.
Task<> ContinueMainGameTask::ConfirmRewardScreens(CancelToken token)
{
    for (;;)
    {
        co_await Wait::Until([this] { return FindRewardScreen() != nullptr; }, token);
        co_await Wait::Seconds(_settings.RewardScreenDelay, token);
        if (RewardScreenController* screen = FindRewardScreen())
        {
            if (Node* chest = screen->GetNode().FindNode("Prize"))
                Tap(*chest);
            screen->OnSubmitButtonMain();
        }
        co_await Wait::Seconds(_settings.RewardConfirmationInterval, token);
        if (RewardScreenController* screen = FindRewardScreen())
            screen->OnSubmitButtonConfiramation();
    }
}

RewardScreenController* ContinueMainGameTask::FindRewardScreen() const
{
    const auto& screens = _chests->GetNode().Children();
    return screens.empty() ? nullptr : screens.back()->Find<RewardScreenController>();
}
