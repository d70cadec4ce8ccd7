#include "game/screens/router/ScreenRefresher.h"

#include "engine/app/ForeignScreens.h"
#include "engine/frame/Wait.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"

#include <algorithm>

ScreenRefresher::ScreenRefresher(
    GlobalEventManager& events, GameRouterController& router, DialogsManager& dialogs, UnLockerController& unLockers,
    const InputController& input, const ForeignScreens& foreignScreens)
    : _router(router),
      _dialogs(dialogs),
      _unLockers(unLockers),
      _input(input),
      _foreignScreens(foreignScreens)
{
    // After a cheat the dialogs stay open, so that developers can go on in their panel.
    events.OnPlayerSettingsRestored.Add(this, [](ScreenRefresher& self, bool isCheat) { self.Refresh(!isCheat); });
    // Dialogs stay open: the player may be in the settings, and texts update themselves.
    events.OnLocaleChanged.Add(this, [](ScreenRefresher& self) { self.Refresh(false); });
}

Task<> ScreenRefresher::Refresh(bool closesDialogs)
{
    // Unlocks the helpers that the new progress has opened, so that gifts can contain them before the next level
    // begins.
    _unLockers.UpdateLockers(UnLockerUpdateEvent::OnLevelStart);
    _closesDialogs |= closesDialogs;
    if (std::exchange(_isPending, true))
        co_return;
    co_await Wait::Until([this] { return CanRefresh(); });
    _isPending = false;
    _wasRefreshed = true;
    if (std::exchange(_closesDialogs, false))
        CloseDialogs();
    _unLockers.ResetAllUnLockerTutorials();
    if (_router.CurrentRouterElement() == RouterElementType::MainMenu)
        _router.ReenterScreen();
    else
        OnGameScreenOutdated();
}

bool ScreenRefresher::CanRefresh() const
{
    if (_input.IsLocked() || _foreignScreens.IsBusy())
        return false;
    const auto canClose = [](const auto& dialog) { return !dialog || dialog->IsPassive() || dialog->IsCancelable(); };
    return !_closesDialogs ||
           (!_dialogs.IsBackButtonLocked() && std::ranges::all_of(_dialogs.ActiveDialogs(), canClose));
}

// Closes all dialogs at once, the newest first, and tells their listeners. The screen is hidden meanwhile, so that no
// other dialog opens in response.
void ScreenRefresher::CloseDialogs()
{
    std::vector<Ref<BaseDialogController>> closing;
    while (BaseDialogController* dialog = _dialogs.LastDialog())
    {
        closing.push_back(*dialog);
        dialog->MarkIrrelevant();
        _dialogs.CloseDialog(*dialog);
    }
    _router.SetCurrentRouterElementVisible(false);
    for (const auto& dialog : closing)
        Tweens::Complete(dialog->GetNode());
    _router.SetCurrentRouterElementVisible(true);
}
