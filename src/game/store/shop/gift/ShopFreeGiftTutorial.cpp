#include "game/store/shop/gift/ShopFreeGiftTutorial.h"

#include "engine/controls/ClickArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/store/shop/gift/GiftStoreItemController.h"
#include "game/tutorials/TutorialMessage.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

ShopFreeGiftTutorial& ShopFreeGiftTutorial::Build(Node& parent)
{
    constexpr float width = StoreItemController::Width;
    Node& node = AddColorRect(parent, Place::Fill(), Colors::Dim).GetNode();
    node.SetName("GiftTutorial");
    node.SetLayer(Layer::Dialog, 1);
    node.Add<ClickArea>();
    auto& tutorial = node.Add<ShopFreeGiftTutorial>();
    Node& frame = node.AddNode("Frame", Place::Center({width, StoreRowView::Height}));
    tutorial._frame = frame;
    Image& tip = AddTipBelow(frame, {{0.5f, 0}, {0.5f, 0}, {0.5f, 1}, {0, -64}, {width, 0}}, 84);
    tutorial._tip = TutorialMessage::AddTo(tip, "Store.Gift.Tutorial");
    AddTutorialCursor(frame, Place::Center({}, {452, -48})).GetNode().SetRotation(45);
    node.SetActive(false);
    return tutorial;
}

void ShopFreeGiftTutorial::Show(GiftStoreItemController& giftItem)
{
    _analytics->TrackShopGiftTutorialOpen();
    _shopItemContent = giftItem.Content();
    _itemParent = giftItem.GetNode();
    GetNode().SetActive(true);
    _frame->SetWorldPosition(_itemParent->WorldCenter());
    _shopItemContent->SetParent(*_frame);
    _shopItemContent->MoveToBack();
    _tip->FitHeight();
    giftItem.OnClick = {this, &ShopFreeGiftTutorial::Hide};
}

void ShopFreeGiftTutorial::Hide()
{
    if (const Ref<Node> content = std::exchange(_shopItemContent, nullptr))
        content->SetParent(*_itemParent);
    GetNode().SetActive(false);
}
