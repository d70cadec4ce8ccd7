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

    // Answers at once; the callback comes when the dialog stands.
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

    // A short message that goes by itself. With a type it says one of the usual things; else SetupDialog follows.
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

    // While a level is seen, its toasts lie on this strip, where neither words nor header nor wheel are.
    void SetLevelStrip(const Node& strip) { _levelStrip = strip; }

    // Harmless for a dialog that is not open; the callback is not called then.
    void CloseDialog(BaseDialogController& dialog, Callback<> onComplete = {});
    // The oldest open one of this class.
    template <class T>
    void CloseDialog(Callback<> onComplete = {})
    {
        if (T* dialog = GetDialog<T>())
            CloseDialog(*dialog, std::move(onComplete));
    }
    // Without sound, movement and event. Its listeners are forgotten.
    void CloseDialogImmediately(BaseDialogController& dialog);
    template <class T>
    void CloseAllDialogsImmediately()
    {
        for (T* dialog : FindAll<T>())
            CloseDialogImmediately(*dialog);
    }
    void CloseAllToasts() { CloseAllDialogsImmediately<NotificationDialog>(); }

    // A dialog or tip may come by itself: no other dialog is open, and nothing moves that locks the input.
    bool IsScreenFree() const { return !IsExistDialogs() && !_input->IsLocked(); }
    // Goes on at once when it is free already.
    Task<> UntilScreenIsFree(CancelToken token = {}) const;
    // For a tip: dialogs that queue up come first, or the next one would lie over it.
    Task<> UntilScreenStaysFree(CancelToken token = {}) const;

    // Until it is closed or taken away, which raises no event.
    //
    //     co_await dialogs.UntilGone(dialogs.ShowDialog<…>());
    Task<> UntilGone(const BaseDialogController& dialog) const;

    // The oldest open one of this class, or null.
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
    // Neither a toast nor the loading screen.
    bool IsExistDialogs() const { return LastDialog() != nullptr; }
    BaseDialogController* LastDialog() const;

    // While anybody holds a lock the back key closes nothing. The same owner counts once, and its lock goes with it.
    void LockBackButton(const Object& owner);
    void UnlockBackButton(const Object& owner);
    bool IsBackButtonLocked() const;
    void OnBack();
    void HideBanner();

    // Closes a dialog whose reason has gone.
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
    // What lies below the newest dialog cannot be touched; toasts do not count. Behind the last one all coins are
    // counted: nothing is left to be collected.
    void UpdateLocker();
    BaseDialogController* NewestBesideToasts() const;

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
