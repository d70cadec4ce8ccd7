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

// The small money box on the main menu and on the final screen: its coins, its time, and the way to its dialog.
class MoneyBoxGameView : public Component, public ILockableElement
{
public:
    // On the final screen it looks like a counter, and it introduces itself there.
    static MoneyBoxGameView& Build(Node& parent, const Place& place);
    static MoneyBoxGameView& AddTo(MenuColumns& menu);
    void Construct();

    bool IsEnable() const { return _isEnable && GetNode().IsActive(); }
    // Where coins fly to.
    Node& PigTransform() const { return *_pigPlace; }
    // Shows another amount than the box holds, while coins are still on their way.
    void UpdateCoins(int coins);

    // Opens the dialog if the box has just become worth a look.
    void EnableViewInteraction();
    void DisableViewInteraction();

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ShowLocked(int unLockLevelId) override;
    void Unlock() override { SetLocked(false); }
    void ResetElement() override { _isEnable = false; }
    void LockBack(int) override { GetNode().SetActive(false); }

    void OnEnable() override { UpdateView(); }

private:
    // Everything but the ground and the coins, which differ.
    void AddParts(Node& pigPlace, Node& coins, const Place& notePlace);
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
    Ref<Node> _pigPlace;
    Ref<MoneyBoxPigView> _pigView;
    Ref<Label> _coinsText;
    // Only on the menu: it goes while there are no coins, and the note takes its place.
    Ref<Node> _coinsChip;
    Ref<Chip> _note;
    Ref<TimerView> _timerView;
    Ref<Node> _lockImage;
    int _unLockLevelId = 0;
    bool _isEnable = false;
};
