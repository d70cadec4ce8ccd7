#pragma once

#include "base/objects/Object.h"
#include "base/tasks/Task.h"

class AppsLinksHelper;
class DialogsManager;
class InternetConnectionInfoService;

// Where a tap on a quest leads.
class QuestActions : public Object
{
public:
    QuestActions(DialogsManager& dialogs, const InternetConnectionInfoService& connection, AppsLinksHelper& links)
        : _dialogs(dialogs),
          _connection(connection),
          _links(links)
    {
    }

    Task<> OnClick_LinkOpen(std::string link);
    // Opens the shop.
    void OnClick_Additional01();

private:
    DialogsManager& _dialogs;
    const InternetConnectionInfoService& _connection;
    AppsLinksHelper& _links;
};
