#pragma once

#include <functional>
#include <map>

// Begins a tutorial. It answers true when the tutorial stays until it reports its end.
using TutorialAction = std::function<bool()>;

// The tutorials that wait for one moment, the smallest priority first.
class TutorialsQueue
{
public:
    // A tutorial of the same priority gives way. A single one never follows another tutorial by itself.
    void AddTutorialAction(int priority, TutorialAction action, bool isSingle);
    void RemoveTutorial(int priority) { _tutorials.erase(priority); }
    void Clear() { _tutorials.clear(); }

    // Takes the next one out; empty when there is none.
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
