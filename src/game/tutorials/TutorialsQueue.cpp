#include "game/tutorials/TutorialsQueue.h"

#include <algorithm>

TutorialAction TutorialsQueue::GetTutorialAction(bool notSingle)
{
    const auto next = std::find_if(
        _tutorials.begin(), _tutorials.end(), [&](const auto& entry) { return !notSingle || !entry.second.IsSingle; });
    if (next == _tutorials.end())
        return {};
    TutorialAction action = std::move(next->second.Action);
    _tutorials.erase(next);
    return action;
}

bool TutorialsQueue::HasNotSingle() const
{
    return std::any_of(_tutorials.begin(), _tutorials.end(), [](const auto& entry) { return !entry.second.IsSingle; });
}
