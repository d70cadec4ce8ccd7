#include "game/quests/QuestsNotificationsQueue.h"

#include "engine/frame/Clocks.h"
#include "game/levels/LevelEvents.h"
#include "game/quests/QuestNotificationDialog.h"
#include "kit/dialogs/DialogsManager.h"

QuestsNotificationsQueue::QuestsNotificationsQueue(const Clocks& clocks, DialogsManager& dialogs, LevelEvents& level)
    : _clocks(clocks),
      _dialogs(dialogs)
{
    level.OnLevelSaving.Add(this, &QuestsNotificationsQueue::Suspend);
    level.OnLevelClear.Add(this, &QuestsNotificationsQueue::Unsuspend);
}

void QuestsNotificationsQueue::AddNotification(std::string message)
{
    // The toast waits for two frames, because whatever completed the quest may still suspend the queue.
    _waiting.push_back({_clocks.FrameNumber() + 2, std::move(message)});
}

void QuestsNotificationsQueue::Update()
{
    // Looks for an open toast each time, because a change of screen removes toasts without raising an event.
    if (_waiting.empty() || _isSuspended || _clocks.FrameNumber() < _waiting.front().FirstFrame ||
        _dialogs.GetDialog<QuestNotificationDialog>())
        return;
    auto& toast = _dialogs.ShowNotification<QuestNotificationDialog>(DialogNotificationScreen::DialogScreen);
    toast.SetSortingLayerAndOrder(Layer::Loading, 100).SetupDialog(_waiting.front().Message);
    _waiting.pop_front();
}
