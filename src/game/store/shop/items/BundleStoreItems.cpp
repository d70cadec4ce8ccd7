#include "game/store/shop/items/BundleStoreItems.h"

#include "game/store/goods/GoodsTilesView.h"
#include "game/store/goods/PriceTags.h"
#include "game/store/goods/StoreSpriteConfig.h"
#include "game/store/promotions/SaleController.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/Shapes.h"

void BundleStoreItemView::LayOut(CardKind kind, float goodsTop)
{
    Node& node = GetNode();
    const bool isDark = kind == CardKind::Violet;
    const Color ink = isDark ? Colors::White : Colors::Ink;
    _goodsTop = goodsTop;
    AddCard(node, Place::Fill(), kind);
    _heading = AddLabel(node, Place::TopLeft({532, 64}, 40, 24), Style::SaleTitle, "", ink, AlignX::Left);
    _heading->GetNode().SetName("Title");
    _goods = AddGoodsTiles(
        node, Place::TopLeft({496, 0}, 40, goodsTop), {.Background = isDark ? Colors::TileEvent : Colors::Paper});
    // The picture grows with a card that has two rows of goods.
    Node& picture = node.AddNode("Picture", Place::Fill(712, 16, 64, 148));
    AddImage(picture, Place::Fill(-24, -12, -24, -24), "glyphs/glow", Colors::White.WithAlpha(isDark ? 0.6f : 0.9f));
    _bundleItemIcon = AddImage(picture, Place::Fill(), "");
    _bundleItemIcon->SetKeepsProportions(true);
    _sticker = AddSticker(node, Place::Box(580, 14, 140, 140));
    _oldPrice = AddOldPrice(node, Place::BottomRight({144, 48}, 312, 64), Style::SplashText, ink);
}

Node& BundleStoreItemView::Goods() const
{
    return _goods->GetNode();
}

void BundleStoreItemView::UpdateView(const IStoreBundleViewConfigProvider& offer)
{
    using namespace StoreBundlesViewHelper;
    const OfferViewData view = offer.GetView(Texts());
    _heading->SetText(view.GetOrEmpty(NameKey));
    _bundleItemIcon->SetPicture(StoreSpriteConfig::GetBundleSprite(view.Get(BundleIconKey)));
    _sticker->Show(view.Get(StickerIconKey), view.GetOrEmpty(StickerTextKey));
    _oldPrice->Show(offer);
    _goods->Show(offer.Goods());
    FitHeight();
}

void BundleStoreItemView::HideNoAds()
{
    _goods->HideNoAds();
    FitHeight();
    if (Goods().Children().empty())
        GetNode().Parent()->SetActive(false);
}

void BundleStoreItemView::OnReset()
{
    StoreItemView::OnReset();
    _goods->Clear();
}

void BundleStoreItemView::FitHeight()
{
    Node& row = *GetNode().Parent();
    row.SetSize({row.Size().X, _goodsTop + Goods().Size().Y + 36});
}

BundleStoreItemController& BundleStoreItemController::Build(Node& parent)
{
    auto& item = AddItem<BundleStoreItemController>(parent, {Width, 0});
    auto& view = item.Content().Add<BundleStoreItemView>();
    view.LayOut(CardKind::Gold, 144);
    item.AddBuyButton(BundleStoreItemView::ButtonPlace(), view.Goods(), RewardedPlacements::StoreBundleInShop);
    return item;
}

void SaleStoreItemView::LayOut()
{
    BundleStoreItemView::LayOut(CardKind::Violet, 160);
    Image& pill = AddImage(GetNode(), Place::TopLeft({216, 48}, 40, 92), "panels/plain-pill", Colors::VioletDeep);
    pill.SetCornerScale(0.75f);
    Node& time = AddLabel(pill.GetNode(), Place::Fill(), Style::TabLabelActive, "", Colors::White).GetNode();
    time.SetName("Time");
    _timerView = time.Add<TimerView>();
    _bundleNameText =
        AddLabel(GetNode(), Place::TopLeft({300, 48}, 272, 92), Style::HeaderLine, "", Colors::White, AlignX::Left);
}

void SaleStoreItemView::OnCreate()
{
    _timerView->Initialize(*_sales);
}

void SaleStoreItemView::UpdateView(const IStoreBundleViewConfigProvider& offer)
{
    BundleStoreItemView::UpdateView(offer);
    const std::string title = offer.GetView(Texts()).GetOrEmpty(StoreBundlesViewHelper::TitleKey);
    _bundleNameText->SetText(title.empty() ? "" : Heading().Text());
    if (!title.empty())
        Heading().SetText(title);
}

SaleStoreItemController& SaleStoreItemController::Build(Node& parent)
{
    auto& item = AddItem<SaleStoreItemController>(parent, {Width, 0});
    auto& view = item.Content().Add<SaleStoreItemView>();
    view.LayOut();
    item.AddBuyButton(BundleStoreItemView::ButtonPlace(), view.Goods(), RewardedPlacements::StoreBundleInShop);
    return item;
}
