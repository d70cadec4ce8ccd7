#pragma once

#include "kit/dialogs/toasts/LayerNotificationDialog.h"

// The toast for a quest whose reward waits.
class QuestNotificationDialog : public LayerNotificationDialog
{
public:
    static QuestNotificationDialog& Build(Node& parent)
    {
        auto& toast = BuildAs<QuestNotificationDialog>(parent);
        toast.SetOwnLook("icons/quests", "glyphs/check");
        return toast;
    }
};
