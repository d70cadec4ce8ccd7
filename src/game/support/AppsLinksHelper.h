#pragma once

#include "base/tasks/Task.h"

#include <string>

class IOpener;
class QuestsEvents;

// Leads to pages outside the game. Their addresses are members of BuildSettings.
class AppsLinksHelper : public Object
{
public:
    AppsLinksHelper(IOpener& opener, QuestsEvents& quests) : _opener(opener), _quests(quests) {}

    // Quests count the link a second later, unless it could not be opened.
    Task<> OpenLink(std::string link);

private:
    IOpener& _opener;
    QuestsEvents& _quests;
};
