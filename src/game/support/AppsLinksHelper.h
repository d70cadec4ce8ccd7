#pragma once

#include "engine/frame/Wait.h"
#include "game/quests/QuestsEvents.h"

// Leads to pages outside the game. No browser is started yet; only the quests hear of the link.
class AppsLinksHelper : public Object
{
public:
    explicit AppsLinksHelper(QuestsEvents& quests) : _quests(quests) {}

    Task<> OpenLink(std::string link)
    {
        co_await Wait::Seconds(1);
        _quests.OnLinkOpened(link);
    }

private:
    QuestsEvents& _quests;
};
