#pragma once

#include "kit/dialogs/BaseDialogController.h"
#include "kit/dialogs/DialogLocker.h"
#include "kit/dialogs/DialogSurroundings.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

class AppAnalytics;
class CoinsCounterService;

// Opens, lists and closes all dialogs and toasts. A dialog is asked for by its class.
class DialogsManager : public Component
{
public:
    static DialogsManager& Build(Node& parent);

    // Returns the dialog immediately. The callback is called when its opening animation has finished.
    template <class T>
    T& ShowDialog(Callback<> onComplete = {})
    {
        return static_cast<T&>(Open(_pool->GetFromPool<T>(GetNode()), false, std::move(onComplete)));
    }
    // The banner stays if the dialog allows it.
    template <class T>
    T& ShowDialogWithStayBanner(Callback<> onComplete = {})
    {
        return static_cast<T&>(Open(_pool->GetFromPool<T>(GetNode()), true, std::move(onComplete)));
    }

    // Shows a short message that disappears by itself. Without a type, call SetupDialog next to set its text.
    template <class T = NotificationDialog>
    T& ShowNotification(DialogNotificationScreen screen)
    {
        return static_cast<T&>(OpenToast(_pool->GetFromPool<T>(*_toasts), screen));
    }
    template <class T = NotificationDialog>
    T& ShowNotification(DialogNotificationScreen screen, NotificationDialogType type)
    {
        T& toast = ShowNotification<T>(screen);
        toast.SetupDialog(type);
        return toast;
    }

    // While a level is visible, its toasts appear on this strip, where they cover neither words nor header nor wheel.
    void SetLevelStrip(const Node& strip) { _levelStrip = strip; }

    // Does nothing if the dialog is not open; then the callback is not called either.
    void CloseDialog(BaseDialogController& dialog, Callback<> onComplete = {});
    // Closes the oldest open dialog of this class.
    template <class T>
    void CloseDialog(Callback<> onComplete = {})
    {
        if (T* dialog = GetDialog<T>())
            CloseDialog(*dialog, std::move(onComplete));
    }
    // Removes the dialog without sound or animation. OnClosed is not raised, and loses its listeners.
    void CloseDialogImmediately(BaseDialogController& dialog);
    template <class T>
    void CloseAllDialogsImmediately()
    {
        for (T* dialog : FindAll<T>())
            CloseDialogImmediately(*dialog);
    }
    void CloseAllToasts() { CloseAllDialogsImmediately<NotificationDialog>(); }

    // Whether a dialog or tip may open by itself: no other dialog is open, and the input is not locked.
    bool IsScreenFree() const { return !IsExistDialogs() && !_input->IsLocked(); }
    // Completes immediately if the screen is free already.
    Task<> UntilScreenIsFree(CancelToken token = {}) const;
    // For tips: lets queued dialogs open first, because the next one would cover the tip.
    Task<> UntilScreenStaysFree(CancelToken token = {}) const;

    // Waits until the dialog closes. Unlike OnClosed, this includes CloseDialogImmediately.
    //
    //     co_await dialogs.UntilGone(dialogs.ShowDialog<…>());
    Task<> UntilGone(const BaseDialogController& dialog) const;

    // The oldest open dialog of this class, or null.
    template <class T>
    T* GetDialog() const
    {
        const auto dialogs = FindAll<T>();
        return dialogs.empty() ? nullptr : dialogs.front();
    }
    template <class T>
    std::vector<T*> GetOtherDialogs(const T& dialog) const
    {
        auto dialogs = FindAll<T>();
        std::erase(dialogs, &dialog);
        return dialogs;
    }

    // Oldest first, toasts included.
    const std::vector<Ref<BaseDialogController>>& ActiveDialogs() const { return _dialogs; }
    // Toasts and the loading screen do not count.
    bool IsExistDialogs() const { return LastDialog() != nullptr; }
    BaseDialogController* LastDialog() const;

    // While any object holds a lock, the back key closes nothing. An owner has at most one lock, which ends with the
    // owner.
    void LockBackButton(const Object& owner);
    void UnlockBackButton(const Object& owner);
    bool IsBackButtonLocked() const;
    void OnBack();
    void HideBanner();

    // Closes a dialog whose condition from StayWhile no longer holds.
    void OnUpdate(float seconds) override;

private:
    template <class T>
    std::vector<T*> FindAll() const
    {
        std::vector<T*> result;
        for (const auto& dialog : _dialogs)
            if (T* found = dynamic_cast<T*>(dialog.Get()))
                result.push_back(found);
        return result;
    }

    BaseDialogController& Open(BaseDialogController& dialog, bool isBannerStaying, Callback<> onComplete);
    NotificationDialog& OpenToast(NotificationDialog& toast, DialogNotificationScreen screen);
    // Gives the dialog back to its pool.
    void Release(BaseDialogController& dialog);
    // Lets the player touch only the newest dialog; toasts do not count. After the last dialog nothing is left to be
    // collected, so the coin counter shows the full balance.
    void UpdateLocker();
    BaseDialogController* NewestExceptToasts() const;

    Service<IDialogsScreen> _screen;
    Service<IDialogsBanner> _banner;
    Service<DialogsPool> _pool;
    Service<const InputController> _input;
    Service<AppAnalytics> _analytics;
    Service<CoinsCounterService> _coins;
    Ref<DialogLocker> _locker;
    Ref<Node> _toasts;
    Ref<const Node> _levelStrip;
    std::vector<Ref<BaseDialogController>> _dialogs;
    std::vector<Ref<const Object>> _backButtonLockers;
};
