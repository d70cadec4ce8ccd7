#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"
#include "kit/dialogs/toasts/NotificationDialog.h"

class AppAnalytics;
class Chip;
class DialogsManager;
class Label;
class LocalizationUtils;
class MenuColumns;
class MoneyBoxController;
class MoneyBoxPigView;
class TimerView;
struct MoneyBoxInfo;
struct Place;

// The small money box on the main menu and on the final screen. It shows its coins and its time; a tap opens its
// dialog.
class MoneyBoxGameView : public Component, public ILockableElement
{
public:
    // The first is for the final screen, where the box looks like a counter and has a tutorial; the second for the main
    // menu.
    static MoneyBoxGameView& Build(Node& parent, const Place& place);
    static MoneyBoxGameView& AddTo(MenuColumns& menu);
    void Construct();

    bool IsEnable() const { return _isEnable && GetNode().IsActive(); }
    // Where coins fly to.
    Node& PigTransform() const { return *_pigHolder; }
    // Shows another amount than the box holds, while coins are still on their way.
    void UpdateCoins(int coins);

    // Also opens the dialog, once after the box has reached MinCoins or become full.
    void EnableViewInteraction();
    void DisableViewInteraction();

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ShowLocked(int unLockLevelId) override;
    void Unlock() override { SetLocked(false); }
    void ResetElement() override { _isEnable = false; }
    void LockBack(int) override { GetNode().SetActive(false); }

    void OnEnable() override { UpdateView(); }

private:
    // Adds everything except the background and the coins, which differ between the two screens.
    void AddParts(Node& pigHolder, Node& coins, const Place& notePlace);
    void SetLocked(bool isLocked);
    void UpdateView();
    void UpdateInformationText(const MoneyBoxInfo& info);
    void UpdateAnimations(const MoneyBoxInfo& info);
    void OnViewClick();

    Service<MoneyBoxController> _controller;
    Service<DialogsManager> _dialogs;
    Service<const LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    DialogNotificationScreen _screen = DialogNotificationScreen::FinalScreen;
    Ref<Node> _pigHolder;
    Ref<MoneyBoxPigView> _pigView;
    Ref<Label> _coinsText;
    // Only on the menu. It is hidden while there are no coins, and the note takes its place.
    Ref<Node> _coinsChip;
    Ref<Chip> _note;
    Ref<TimerView> _timerView;
    Ref<Node> _lockImage;
    int _unLockLevelId = 0;
    bool _isEnable = false;
};
