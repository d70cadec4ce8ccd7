#pragma once

#include <functional>
#include <map>

// Starts a tutorial. Returns true if the tutorial reports its end itself; otherwise it counts as ended at once.
using TutorialAction = std::function<bool()>;

// The tutorials that wait for one moment, the smallest priority first.
class TutorialsQueue
{
public:
    // Replaces a tutorial with the same priority. A single tutorial does not follow another one of its moment, but
    // waits until the moment comes again.
    void AddTutorialAction(int priority, TutorialAction action, bool isSingle);
    void RemoveTutorial(int priority) { _tutorials.erase(priority); }
    void Clear() { _tutorials.clear(); }

    // Removes the next tutorial from the queue and returns it; empty if there is none.
    TutorialAction GetTutorialAction(bool notSingle);

    bool HasAnyTutorial() const { return !_tutorials.empty(); }
    bool HasNotSingle() const;

private:
    struct TutorialConfig
    {
        bool IsSingle = false;
        TutorialAction Action;
    };

    std::map<int, TutorialConfig> _tutorials;
};
