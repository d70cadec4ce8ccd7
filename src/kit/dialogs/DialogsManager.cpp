#include "kit/dialogs/DialogsManager.h"

#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/dialogs/BaseDialogAnimator.h"
#include "kit/player/coins/CoinsCounterService.h"

#include <algorithm>

namespace
{
bool IsToast(const BaseDialogController& dialog)
{
    return dynamic_cast<const NotificationDialog*>(&dialog);
}
}

DialogsManager& DialogsManager::Build(Node& parent)
{
    Node& node = parent.AddNode("Dialogs");
    node.SetLayer(Layer::Dialog);
    auto& manager = node.Add<DialogsManager>();
    manager._locker = DialogLocker::Build(node);
    manager._toasts = parent.AddNode("Notifications");
    manager._toasts->SetLayer(Layer::Toast);
    return manager;
}

BaseDialogController& DialogsManager::Open(BaseDialogController& dialog, bool isBannerStaying, Callback<> onComplete)
{
    dialog.GetNode().MoveToFront();
    _locker->MoveUpLocker(dialog);
    _dialogs.push_back(dialog);
    dialog.ShowDialog(
        {this, [onComplete = std::move(onComplete)](DialogsManager& self)
         {
             onComplete();
             self.UpdateLocker();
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
    toast.SetupDialogByScreen(screen, _levelStrip.Get());
    static_cast<BaseDialogController&>(toast).ShowDialog({});
    return toast;
}

void DialogsManager::CloseDialog(BaseDialogController& dialog, Callback<> onComplete)
{
    if (std::find(_dialogs.begin(), _dialogs.end(), &dialog) == _dialogs.end())
        return;
    // Whoever waits for the opening animation must be called before the dialog closes.
    if (dialog._isAppearing)
        dialog._animator->Complete();
    if (std::erase(_dialogs, &dialog) == 0)
        return;
    const bool isToast = IsToast(dialog);
    if (!isToast)
        _locker->MoveUpLocker(dialog);
    dialog.CloseDialogByManager(
        {this, [dialog = Ref<BaseDialogController>(dialog), onComplete = std::move(onComplete)](DialogsManager& self)
         {
             self.Release(*dialog);
             onComplete();
         }});
    if (!isToast && !NewestExceptToasts() && _screen->IsBannerAvailable())
        _banner->Show();
}

Task<> DialogsManager::UntilScreenIsFree(CancelToken token) const
{
    if (!IsScreenFree())
        co_await Wait::Until([this] { return IsScreenFree(); }, token);
}

Task<> DialogsManager::UntilScreenStaysFree(CancelToken token) const
{
    do
    {
        co_await UntilScreenIsFree(token);
        co_await Wait::NextFrame(token);
    } while (!IsScreenFree());
}

Task<> DialogsManager::UntilGone(const BaseDialogController& dialog) const
{
    return Wait::Until([this, &dialog]
                       { return std::find(_dialogs.begin(), _dialogs.end(), &dialog) == _dialogs.end(); });
}

void DialogsManager::CloseDialogImmediately(BaseDialogController& dialog)
{
    dialog.OnClosed.Clear();
    std::erase(_dialogs, &dialog);
    dialog._isOpened = dialog._isAppearing = false;
    dialog.UnlockInput();
    Release(dialog);
}

void DialogsManager::OnUpdate(float)
{
    const auto isObsolete = [](const auto& dialog)
    { return dialog && !dialog->_isAppearing && !dialog->IsStillRelevant() && dialog->IsCancelable(); };
    if (const auto obsolete = std::ranges::find_if(_dialogs, isObsolete); obsolete != _dialogs.end())
        CloseDialog(**obsolete);
}

void DialogsManager::Release(BaseDialogController& dialog)
{
    dialog._stayCondition = nullptr;
    _pool->ReturnToPool(dialog);
    if (!IsToast(dialog))
        UpdateLocker();
}

void DialogsManager::UpdateLocker()
{
    const BaseDialogController* newest = NewestExceptToasts();
    if (!newest)
    {
        _locker->DisableLocker();
        // The balance already includes what a reward screen in front still shows as a prize.
        if (!IsBackButtonLocked())
            _coins->Validate();
    }
    else if (newest->_isAppearing)
        _locker->MoveUpLocker(*newest);
    else
        _locker->MoveDownLocker(*newest);
}

BaseDialogController* DialogsManager::NewestExceptToasts() const
{
    for (auto dialog = _dialogs.rbegin(); dialog != _dialogs.rend(); ++dialog)
        if (*dialog && !IsToast(**dialog))
            return dialog->Get();
    return nullptr;
}

BaseDialogController* DialogsManager::LastDialog() const
{
    for (auto dialog = _dialogs.rbegin(); dialog != _dialogs.rend(); ++dialog)
        if (*dialog && !(*dialog)->IsPassive())
            return dialog->Get();
    return nullptr;
}

void DialogsManager::LockBackButton(const Object& owner)
{
    UnlockBackButton(owner);
    _backButtonLockers.push_back(owner);
}

void DialogsManager::UnlockBackButton(const Object& owner)
{
    std::erase_if(_backButtonLockers, [&](const auto& locker) { return !locker || locker == &owner; });
}

bool DialogsManager::IsBackButtonLocked() const
{
    return std::ranges::any_of(_backButtonLockers, [](const auto& locker) { return bool(locker); });
}

void DialogsManager::OnBack()
{
    BaseDialogController* dialog = LastDialog();
    if (!IsBackButtonLocked() && dialog && dialog->IsCancelable())
        CloseDialog(*dialog);
}

void DialogsManager::HideBanner()
{
    _banner->Hide();
}
