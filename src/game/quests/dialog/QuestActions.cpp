#include "game/quests/dialog/QuestActions.h"

#include "engine/frame/Wait.h"
#include "game/quests/dialog/QuestsDialogController.h"
#include "game/store/shop/StoreDialogController.h"
#include "game/support/AppsLinksHelper.h"
#include "kit/dialogs/DialogsManager.h"
#include "services/device/InternetConnectionInfoService.h"

Task<> QuestActions::OnClick_LinkOpen(std::string link)
{
    if (!_connection.IsConnected())
    {
        _dialogs.ShowNotification(DialogNotificationScreen::DialogScreen, NotificationDialogType::NoInternetConnection);
        co_return;
    }
    // Lets the player see the button come up before another program covers the screen.
    co_await Wait::Seconds(0.3);
    _links.OpenLink(link);
}

void QuestActions::OnClick_Additional01()
{
    _dialogs.CloseDialog<QuestsDialogController>();
    _dialogs.ShowDialog<StoreDialogController>().OpenedFrom(GameType::None, "quests_dialog");
}
