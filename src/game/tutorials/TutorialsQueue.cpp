#include "game/tutorials/TutorialsQueue.h"

#include "base/log/Dbg.h"

#include <algorithm>

void TutorialsQueue::AddTutorialAction(int priority, TutorialAction action, bool isSingle)
{
    if (!action)
        return Dbg::LogError("[TutorialsController] Can't add null tutorial.");
    _tutorials.insert_or_assign(priority, TutorialConfig{isSingle, std::move(action)});
}

TutorialAction TutorialsQueue::GetTutorialAction(bool notSingle)
{
    if (_tutorials.empty())
        Dbg::LogError("[TutorialsController] Can't get tutorial because the queue is empty.");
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
