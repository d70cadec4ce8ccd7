#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "game/tutorials/ShowTutorialEventType.h"
#include "game/tutorials/TutorialsQueue.h"

#include <deque>

// Shows the tutorials of all features one after the other. Features add theirs for a certain moment, the game says when
// that moment has come, and each tutorial reports its end.
class TutorialsController : public Object
{
public:
    // Raised when a moment comes that has no tutorials, or when none follows after a tutorial has ended.
    Event<ShowTutorialEventType> OnTutorialsQueueCompleteEvent;

    void AddTutorial(ShowTutorialEventType type, int priority, TutorialAction action, bool isSingle);
    void RemoveTutorial(ShowTutorialEventType type, int priority) { _moments[type].Queue.RemoveTutorial(priority); }
    // Also ends and unlocks all moments.
    void RemoveAllTutorials();

    // Shows the next tutorial of the moment, unless one of them is running.
    void ShowTutorial(ShowTutorialEventType type, bool notSingle);
    // The same, but waits until the tutorials of other moments have ended.
    void ShowTutorialQueued(ShowTutorialEventType type, bool notSingle);
    // Every tutorial that was shown must call this when it ends. If it interrupts the queue, no other tutorial follows.
    void OnTutorialClose(ShowTutorialEventType type, bool needInterruptQueue);

    bool HasAnyTutorial(ShowTutorialEventType type) const;
    bool HasAnyActiveTutorial() const { return HasAnyActiveTutorialExcept({}); }
    bool HasAnyActiveTutorialExcept(const std::vector<ShowTutorialEventType>& exclude) const;

    // For a feature that shows its own tutorial outside the queue: keeps the moment busy until it is deactivated.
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
        // How many tutorials of this moment have ended without interrupting the queue.
        int CompletedCount = 0;
    };

    std::map<ShowTutorialEventType, Moment> _moments;
    // Moments that wait for their turn, each with the notSingle of its request.
    std::deque<std::pair<ShowTutorialEventType, bool>> _queuedTutorials;
};
