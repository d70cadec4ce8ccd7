#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "game/tutorials/ShowTutorialEventType.h"
#include "game/tutorials/TutorialsQueue.h"

#include <deque>

// Brings the tutorials of all features one after the other. Features add theirs for a moment, the game says when that
// moment has come, and each tutorial reports its end.
class TutorialsController : public Object
{
public:
    // A moment has nothing more to show.
    Event<ShowTutorialEventType> OnTutorialsQueueCompleteEvent;

    void AddTutorial(ShowTutorialEventType type, int priority, TutorialAction action, bool isSingle);
    void RemoveTutorial(ShowTutorialEventType type, int priority) { _moments[type].Queue.RemoveTutorial(priority); }
    // Also frees all moments.
    void RemoveAllTutorials();

    // Shows the next tutorial of the moment, unless one of them is running.
    void ShowTutorial(ShowTutorialEventType type, bool notSingle);
    // The same, but after the tutorials of other moments.
    void ShowTutorialQueued(ShowTutorialEventType type, bool notSingle);
    // Every tutorial calls it at its end. An interruption lets no other one follow.
    void OnTutorialClose(ShowTutorialEventType type, bool needInterruptQueue);

    bool HasAnyTutorial(ShowTutorialEventType type) const;
    bool HasAnyActiveTutorial() const { return HasAnyActiveTutorialExcept({}); }
    bool HasAnyActiveTutorialExcept(const std::vector<ShowTutorialEventType>& exclude) const;

    // For a feature that runs a tutorial of its own: it holds the moment.
    void MarkImmediateTutorial(ShowTutorialEventType type) { _moments[type].IsActive = true; }
    void MarkDeactivateTutorials(ShowTutorialEventType type) { _moments[type].IsActive = false; }

    // A locked moment shows nothing.
    void LockTutorials(ShowTutorialEventType type) { _moments[type].IsLocked = true; }
    void UnlockTutorials(ShowTutorialEventType type) { _moments[type].IsLocked = false; }

private:
    struct Moment
    {
        TutorialsQueue Queue;
        bool IsActive = false;
        bool IsLocked = false;
        // How often a tutorial has let others follow.
        int FollowersCount = 0;
    };

    std::map<ShowTutorialEventType, Moment> _moments;
    // Moments that have to wait for their turn, and how they were asked for.
    std::deque<std::pair<ShowTutorialEventType, bool>> _queuedTutorials;
};
