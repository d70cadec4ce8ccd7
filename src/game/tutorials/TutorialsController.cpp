#include "game/tutorials/TutorialsController.h"

#include <algorithm>

void TutorialsController::AddTutorial(ShowTutorialEventType type, int priority, TutorialAction action, bool isSingle)
{
    _moments[type].Queue.AddTutorialAction(priority, std::move(action), isSingle);
}

void TutorialsController::RemoveAllTutorials()
{
    for (auto& [type, moment] : _moments)
    {
        moment.Queue.Clear();
        moment.IsActive = false;
        moment.IsLocked = false;
    }
}

void TutorialsController::ShowTutorial(ShowTutorialEventType type, bool notSingle)
{
    Moment& moment = _moments[type];
    if (moment.IsLocked || moment.IsActive)
        return;
    if (!moment.Queue.HasAnyTutorial())
        return OnTutorialsQueueCompleteEvent(type);
    const TutorialAction action = moment.Queue.GetTutorialAction(notSingle);
    const int completedBefore = moment.CompletedCount;
    moment.IsActive = true;
    bool isShown = false;
    if (action)
        Guarded("tutorial", [&] { isShown = action(); });
    // A tutorial that ended inside its action is closed already, and the next one may have begun.
    if (!isShown && moment.CompletedCount == completedBefore)
        OnTutorialClose(type, false);
}

void TutorialsController::ShowTutorialQueued(ShowTutorialEventType type, bool notSingle)
{
    if (!HasAnyTutorial(type))
        return OnTutorialsQueueCompleteEvent(type);
    // Tutorials at the start of a level always come first.
    const bool isStarting =
        type != ShowTutorialEventType::OnStartLevel && HasAnyTutorial(ShowTutorialEventType::OnStartLevel);
    if (isStarting || HasAnyActiveTutorial())
        _queuedTutorials.emplace_back(type, notSingle);
    else
        ShowTutorial(type, notSingle);
}

void TutorialsController::OnTutorialClose(ShowTutorialEventType type, bool needInterruptQueue)
{
    Moment& moment = _moments[type];
    moment.IsActive = false;
    if (!needInterruptQueue)
        ++moment.CompletedCount;
    if (!needInterruptQueue && moment.Queue.HasNotSingle())
        return ShowTutorial(type, true);
    if (!needInterruptQueue && !_queuedTutorials.empty())
    {
        const auto [next, notSingle] = _queuedTutorials.front();
        _queuedTutorials.pop_front();
        return ShowTutorial(next, notSingle);
    }
    OnTutorialsQueueCompleteEvent(type);
}

bool TutorialsController::HasAnyTutorial(ShowTutorialEventType type) const
{
    const auto moment = _moments.find(type);
    return moment != _moments.end() && moment->second.Queue.HasAnyTutorial();
}

bool TutorialsController::HasAnyActiveTutorialExcept(const std::vector<ShowTutorialEventType>& exclude) const
{
    return std::any_of(
        _moments.begin(), _moments.end(), [&](const auto& moment)
        { return moment.second.IsActive && std::find(exclude.begin(), exclude.end(), moment.first) == exclude.end(); });
}
