#pragma once

#include "base/objects/Object.h"

#include <deque>
#include <string>

class Clocks;
class DialogsManager;
class LevelEvents;

// Shows completed quests one after another, but never over the end of a level.
class QuestsNotificationsQueue : public Object
{
public:
    QuestsNotificationsQueue(const Clocks& clocks, DialogsManager& dialogs, LevelEvents& level);

    void AddNotification(std::string message);
    // Call it once per frame.
    void Update();

    void Suspend() { _isSuspended = true; }
    void Unsuspend() { _isSuspended = false; }

private:
    struct Notification
    {
        int FirstFrame;
        std::string Message;
    };

    const Clocks& _clocks;
    DialogsManager& _dialogs;
    std::deque<Notification> _waiting;
    bool _isSuspended = false;
};
