#include "game/support/AppsLinksHelper.h"

#include "engine/frame/Wait.h"
#include "game/progress/QuestsEvents.h"
#include "services/desktop/Opener.h"

Task<> AppsLinksHelper::OpenLink(std::string link)
{
    if (!_opener.Open(link))
        co_return;
    co_await Wait::Seconds(1);
    _quests.OnLinkOpened(link);
}
