#include "game/dialogs/DialogsManager.h"

#include "game/advertising/AdsController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/screens/router/GameRouterController.h"

DialogsManager& DialogsManager::Build(Node& parent)
{
    Node& node = parent.AddNode("Dialogs");
    node.SetLayer(Layer::Dialog);
    auto& manager = node.Add<DialogsManager>();
    manager._locker = DialogLocker::Build(node);
    manager._toasts = parent.AddNode("Notifications");
    manager._toasts->SetLayer(Layer::Dialog, 1);
    return manager;
}

void DialogsManager::Construct(
    GameRouterController& router, AdsController& ads, DialogsPool& pool, AppAnalytics& analytics)
{
    _router = &router;
    _ads = &ads;
    _pool = &pool;
    _analytics = &analytics;
}

BaseDialogController& DialogsManager::Open(BaseDialogController& dialog, bool isBannerStaying, Callback<> onComplete)
{
    dialog.GetNode().MoveToFront();
    _locker->Cover(dialog);
    _dialogs.push_back(dialog);
    dialog.ShowDialog(
        {this,
         [dialog = PoolRef<BaseDialogController>(dialog), onComplete = std::move(onComplete)](DialogsManager& self)
         {
             onComplete();
             if (dialog)
                 self._locker->Support(*dialog);
         }});
    if (!isBannerStaying || !dialog.IsStayBanner())
        HideBanner();
    _analytics->TrackDialogOpenEvent(dialog.GetNode().Name());
    return dialog;
}

NotificationDialog& DialogsManager::OpenToast(NotificationDialog& toast, DialogNotificationScreen screen)
{
    toast.GetNode().MoveToFront();
    _dialogs.push_back(toast);
    toast.SetupDialogByScreen(screen);
    static_cast<BaseDialogController&>(toast).ShowDialog({});
    return toast;
}

void DialogsManager::CloseDialog(BaseDialogController& dialog, Callback<> onComplete)
{
    const auto listed = std::find(_dialogs.begin(), _dialogs.end(), &dialog);
    if (listed == _dialogs.end())
        return;
    _dialogs.erase(listed);
    const bool isToast = dynamic_cast<NotificationDialog*>(&dialog);
    if (!isToast)
        _locker->Cover(dialog);
    dialog.CloseDialogByManager(
        {this, [dialog = Ref<BaseDialogController>(dialog), onComplete = std::move(onComplete)](DialogsManager& self)
         {
             self.OnDialogClosed(*dialog);
             onComplete();
         }});
    if (!isToast && !HasDialogsBesideToasts() && _router->IsBannerAvailable())
        _ads->Banner().Show();
}

// The dialog goes back to its pool; what lies below it now can be touched again.
void DialogsManager::OnDialogClosed(BaseDialogController& dialog)
{
    const bool isToast = dynamic_cast<NotificationDialog*>(&dialog);
    _pool->ReturnToPool(dialog);
    if (isToast)
        return;
    // A dialog that is still coming or going keeps the locker above itself.
    BaseDialogController* top = nullptr;
    for (const auto& open : _dialogs)
        if (!dynamic_cast<NotificationDialog*>(open.Get()))
            top = open.Get();
    if (top)
        _locker->Support(*top);
    else
        _locker->SetActive(false);
}

void DialogsManager::CloseDialogImmediately(BaseDialogController& dialog)
{
    dialog.OnClosed.Clear();
    _pool->ReturnToPool(dialog);
    std::erase(_dialogs, &dialog);
}

bool DialogsManager::HasDialogsBesideToasts() const
{
    return FindAll<BaseDialogController>().size() > FindAll<NotificationDialog>().size();
}

BaseDialogController* DialogsManager::LastDialog() const
{
    for (auto dialog = _dialogs.rbegin(); dialog != _dialogs.rend(); ++dialog)
        if (*dialog && !(*dialog)->IsPassive())
            return dialog->Get();
    return nullptr;
}

void DialogsManager::OnBack()
{
    BaseDialogController* dialog = LastDialog();
    if (!_isBackButtonLocked && dialog && dialog->IsCancelable())
        CloseDialog(*dialog);
}

void DialogsManager::HideBanner()
{
    _ads->Banner().Hide();
}
