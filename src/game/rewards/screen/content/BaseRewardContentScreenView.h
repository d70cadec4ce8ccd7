#pragma once

#include "engine/tweens/Sequence.h"
#include "game/advertising/AdPlacements.h"
#include "game/rewards/chests/ChestLook.h"
#include "game/rewards/chests/IRewardProxy.h"
#include "kit/widgets/pools/ScreensPool.h"

class BonusOfferCard;
class Button;
class CoinCountView;
class Image;
class InventoryButtonView;
class Label;
class Phrase;
class PurchaseButtonController;
class RewardItemView;
class RewardRows;
class RewardScreenContentAnimator;
class SoundManager;
class UIElementsPool;

// The content of the reward screen: a chest or another prize, the goods that come out of it, and the buttons. Each kind
// of prize derives from this class, defines how it looks, and is added to the ScreensPool:
//
//     static CupView& Build(Node& parent) { return BuildAs<CupView>(parent); }
//     void UpdateCentralImageState(bool isOpen) override { CentralImage().SetPicture(…); }
class BaseRewardContentScreenView : public PoolableScreen
{
public:
    Button& SubmitButton() const { return *_submitButton; }
    PurchaseButtonController& PurchaseButton() const;
    RewardScreenContentAnimator& Animator() const;

    virtual void SetupContent(
        const IRewardProxy& chest, Callback<> onRewardClick, RewardedPlacements rewardedPlacement);
    void ResetContent();
    void OnReset() override { ResetContent(); }

    // Shows the prize. The look comes from the screen; not every view uses it.
    virtual void PrepareCentralImage(const ChestLook& look);
    virtual void UpdateCentralImageState(bool /*isOpen*/) {}
    // Returns the previous parent.
    Node& CentralImageChangeParent(Node& parent);

    // A hand points at the chest after a while, unless it was tapped by then.
    void ShowTutorialDelayed(float delay);
    void DisableTutorialCursor();
    void SetButtonsVisible(bool areVisible) { _buttonsPane->SetActive(areVisible); }

    // The goods jump out of the chest, one after another.
    virtual Sequence PlayCollectHintsAnimation(const RewardEntries& reward);
    void SetAllItemsReadyToShip();
    // The bonus is unlocked, then everything is collected.
    Sequence PlayBonusItemOpenAnimation(CoinCountView& coins, InventoryButtonView& bag);
    // The goods that the player has got fly to the counter and the bag.
    Sequence PlayCollectRewardAnimation(CoinCountView& coins, InventoryButtonView& bag);

protected:
    template <class T>
    static T& BuildAs(Node& parent)
    {
        T& view = parent.AddNode(std::string(TypeName<T>())).template Add<T>();
        view.LayOut();
        return view;
    }

    Image& CentralImage() const { return *_centralImage; }
    SoundManager& Sounds() const { return *_sounds; }
    // Adds one more place beside the goods. Must be called before they come out.
    Node& CreateSocket();
    // The title appears when the prize opens.
    void SetTitle(Phrase title);

private:
    void LayOut();
    RewardScreenContentAnimator& LayOutPrize(Node& buttons);

    Service<UIElementsPool> _pool;
    Service<SoundManager> _sounds;

    Ref<Node> _cheer;
    Ref<Label> _title;
    Ref<Node> _chestParent;
    Ref<Image> _centralImage;
    Ref<Node> _tutorialCursor;
    Ref<RewardRows> _rows;
    Ref<Node> _buttonsPane;
    Ref<BonusOfferCard> _offer;
    Ref<Button> _submitButton;

    Callback<> _onRewardClick;
    std::vector<Ref<Node>> _sockets;
    std::vector<PoolRef<RewardItemView>> _items;
    Tween _appearing;
    Tween _cursorDelay;
};
