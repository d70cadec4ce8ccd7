#include "game/store/shop/gift/ShopFreeGiftTutorial.h"

#include "engine/controls/ClickArea.h"
#include "game/analytics/AppAnalytics.h"
#include "game/store/shop/gift/GiftStoreItemController.h"
#include "game/tutorials/TutorialMessage.h"
#include "kit/effects/CrossFade.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/Shapes.h"

ShopFreeGiftTutorial& ShopFreeGiftTutorial::Build(Node& parent)
{
    constexpr float width = StoreItemController::Width;
    Node& node = parent.AddNode("GiftTutorial", Place::Center({width, StoreRowView::Height}));
    node.SetLayer(Layer::Dialog, 1);
    auto& tutorial = node.Add<ShopFreeGiftTutorial>();
    Node& explanation = node.AddNode("Explanation");
    tutorial._explanation = explanation;
    AddColorRect(explanation, Place::WholeScreen(), Colors::Dim).GetNode().Add<ClickArea>();
    Image& tip = AddTipBelow(explanation, {{0.5f, 0}, {0.5f, 0}, {0.5f, 1}, {0, -64}, {width, 0}}, 84);
    tutorial._tip = TutorialMessage::AddTo(tip, "Store.Gift.Tutorial");
    Node& cursor = AddTutorialCursor(explanation, Place::Center({}, {452, -48})).GetNode();
    cursor.SetRotation(45);
    cursor.SetLayer(Layer::Dialog, 2);
    explanation.SetActive(false);
    return tutorial;
}

void ShopFreeGiftTutorial::Show(GiftStoreItemController& giftItem)
{
    _analytics->TrackShopGiftTutorialOpen();
    _shopItemContent = giftItem.Content();
    _itemParent = giftItem.GetNode();
    GetNode().SetWorldPosition(_itemParent->WorldCenter());
    _shopItemContent->SetParent(GetNode());
    FadeIn(*_explanation);
    _tip->FitHeight();
    giftItem.OnClick = {this, &ShopFreeGiftTutorial::Hide};
}

Tween ShopFreeGiftTutorial::Hide()
{
    const auto putBack = [](ShopFreeGiftTutorial& self) { self._shopItemContent->SetParent(*self._itemParent); };
    return FadeOut(*_explanation).OnComplete(this, putBack);
}
