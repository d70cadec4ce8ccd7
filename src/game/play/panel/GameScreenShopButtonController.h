#pragma once

#include "game/levels/unlocking/ILockableElement.h"
#include "game/store/shop/ShopButtonController.h"

class GameElementTutorial;
class GameLevelController;
class PlayerSettings;
class ShopGiftPlayerSettings;

// Points at the shop button at the start of each level, from the time when there are gifts until the first is taken.
class ShopGiftLockableElement : public Component, public ILockableElement
{
public:
    explicit ShopGiftLockableElement(GameElementTutorial& tutorial) : _tutorial(tutorial) {}

    bool IsTutorialMode() const { return bool(_onTutorialConfirm); }
    // Hides only the pointer. The tutorial continues in the shop.
    void HideTutorial();
    void ConfirmTutorial();

    bool IsTutorialShown(UnLockElementType element, PlayerSettings& player) const override;
    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ResetTutorial() override;

private:
    // Lives as long as this element, because both are on the same coin counter.
    GameElementTutorial& _tutorial;
    Service<ShopGiftPlayerSettings> _gifts;
    Callback<bool> _onTutorialConfirm;
};

// The shop button in the header of a level.
class GameScreenShopButtonController : public ShopButtonController
{
public:
    static CoinCountView& Build(Node& parent, const Place& place);

protected:
    void ShowStore() override;

private:
    Service<GameLevelController> _level;
    Ref<ShopGiftLockableElement> _lockableElement;
};
