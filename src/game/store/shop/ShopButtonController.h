#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "engine/nodes/Place.h"
#include "game/levels/unlocking/ILockableElement.h"

class BaseDialogController;
class CoinCountView;
class DialogsManager;
class GameElementTutorial;
class GameLevelController;
class SaleController;
class StoreActivitiesController;
class StoreDialogController;

// Makes a coin counter the way to the shop. That of the main menu also tells of a sale and of a free slot.
class ShopButtonController : public Component
{
public:
    // The place needs no size.
    static CoinCountView& Build(Node& parent, const Place& place);
    void Construct(DialogsManager& dialogs, SaleController& sales, StoreActivitiesController& activities);

    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate(float seconds) override;

protected:
    // The whole counter can be tapped; that node is called ShopButton.
    Node& AddTouchArea();
    StoreDialogController& OpenShop();
    virtual void ShowStore();

private:
    void UpdateFreePanelState();

    DialogsManager* _dialogs = nullptr;
    SaleController* _sales = nullptr;
    StoreActivitiesController* _activities = nullptr;
    Ref<Node> _badgeImage;
    Ref<Node> _freeTextPanel;
};

// Points at the shop button at the start of each level, from the time when there are gifts until the first is taken.
class ShopGiftLockableElement : public Component, public ILockableElement
{
public:
    explicit ShopGiftLockableElement(GameElementTutorial& tutorial) : _tutorial(tutorial) {}

    bool IsTutorialMode() const { return bool(_onTutorialConfirm); }
    // Only the pointer goes; the tutorial goes on in the shop.
    void HideTutorial();
    void ConfirmTutorial();

    bool IsTutorialShown(UnLockElementType element, PlayerSettings& player) const override;
    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ResetTutorial() override;

    void Construct(PlayerSettings& player) { _player = &player; }

private:
    // It stands on the same counter.
    GameElementTutorial& _tutorial;
    PlayerSettings* _player = nullptr;
    Callback<bool> _onTutorialConfirm;
};

// The shop button in the header of a level.
class GameScreenShopButtonController : public ShopButtonController
{
public:
    using Super = ShopButtonController;

    static CoinCountView& Build(Node& parent, const Place& place);
    void Construct(GameLevelController& level) { _level = &level; }

protected:
    void ShowStore() override;

private:
    GameLevelController* _level = nullptr;
    Ref<ShopGiftLockableElement> _lockableElement;
};
