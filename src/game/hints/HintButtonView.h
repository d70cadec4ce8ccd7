#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"
#include "kit/goods/ItemType.h"
#include "kit/texts/Phrase.h"

class Button;
class Chip;
class GameElementTutorial;
class GameLevelController;
class IHintStrategy;
class IHintUsageResolver;
class InventoryController;
class SoundManager;
struct ItemModel;

// The button of a helper. Its chip shows how many the player has or, when there are none, the price.
class HintButtonView : public Component, public ILockableElement
{
public:
    static HintButtonView& Build(Node& parent, const Place& place, ItemType type);

    explicit HintButtonView(ItemType type) : Type(type) {}
    void Construct();

    const ItemType Type;
    // Also raised while the button is locked.
    Event<HintButtonView*> OnClickHintButton;

    // The visible part of the button.
    Node& Content() const { return *_content; }
    bool IsEnable() const { return _isEnable; }
    // True while the tutorial points at the button. The next use is free then.
    bool IsTutorialHint() const { return _isTutorialHint; }
    // What the button says it costs, whatever has been published since.
    int Price() const { return _price; }
    // Null when the helper cannot be used in this mode.
    IHintStrategy* FindStrategy() const;

    // Hides the button for the whole level if the helper cannot be used in this mode.
    void OnLevelStart();
    void UpdateState();
    Phrase LockMessage(int levelId) const;

    void HideTutorial();
    void OnTutorialConfirm();

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ResetTutorial() override;
    void ShowLocked(int unLockLevelId) override;
    void Unlock() override;
    void ResetElement() override { _isEnable = false; }
    void LockBack(int) override { GetNode().SetActive(false); }

private:
    void OnItemChanged(ItemType type, const ItemModel& item);
    void SetLocked(bool isLocked);
    void SetHintUseItemMode(int amount);
    void SetHintBuyMode(int cost);

    Service<InventoryController> _inventory;
    Service<SoundManager> _sounds;
    Service<GameLevelController> _levels;
    Service<IHintUsageResolver> _resolver;

    Ref<Node> _content;
    Ref<Button> _button;
    Ref<Node> _lockImage;
    Ref<Chip> _chip;
    Ref<GameElementTutorial> _tutorial;

    bool _isEnable = false;
    bool _isTutorialHint = false;
    int _unLockLevelId = 0;
    int _price = 0;
    Callback<bool> _onTutorialConfirm;
};
