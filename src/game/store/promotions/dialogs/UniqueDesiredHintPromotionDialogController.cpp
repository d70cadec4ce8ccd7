#include "game/store/promotions/dialogs/UniqueDesiredHintPromotionDialogController.h"

#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "engine/layout/LineGroup.h"
#include "game/store/buttons/PromotionPurchisingViewAnimator.h"
#include "game/store/goods/PriceTags.h"
#include "game/store/goods/StoreSpriteConfig.h"
#include "game/store/promotions/PromotionsViewHelper.h"
#include "kit/application/Consts.h"
#include "kit/widgets/Shapes.h"

UniqueDesiredHintPromotionElementView& UniqueDesiredHintPromotionElementView::Build(Node& parent)
{
    Node& node = AddImage(parent, Place::Center({264, 392}), "panels/plain", Colors::TileWater).GetNode();
    auto& element = node.Add<UniqueDesiredHintPromotionElementView>();
    element._icon = AddImage(node, Place::Top({160, 160}, 24), "");
    element._countText = AddLabel(node, Place::TopRow(64, 192, 16, 16), Style::SaleTitle);
    element._button = AddPurchaseButton(node, Place::Bottom({232, 104}, 20));
    node.Add<PurchasingViewAnimatorInfo>(element._icon->GetNode(), element._icon->GetNode());
    return element;
}

void UniqueDesiredHintPromotionElementView::UpdateElement(const GoodsMap& goods)
{
    const auto first = std::ranges::find_if(goods, [](const GoodsMap::Entry& entry) { return entry.second > 0; });
    const bool hasAny = first != goods.end();
    _icon->SetPicture(hasAny ? StoreSpriteConfig::GetGoodsSprite(first->first, first->second) : "");
    _countText->SetText(hasAny ? Format("×{0}", first->second) : "");
}

void UniqueDesiredHintPromotionDialogView::LayOut(Node& column)
{
    constexpr int places = 3;
    _sticker = AddOfferPicture(column, "items/chest-violet-open").Sticker;
    _descriptionText = AddOfferDescription(column);
    Node& row = column.AddNode("Offers", Place::Center({OfferColumnWidth, 392}));
    row.Add<HorizontalGroup>(LineSettings{.Spacing = 24});
    for (int i = 0; i < places; ++i)
        _elements.push_back(UniqueDesiredHintPromotionElementView::Build(row));
}

void UniqueDesiredHintPromotionDialogView::UpdateView(const IPromotionDialogViewConfigProvider& config)
{
    BaseSaleDialogView::UpdateView(config);
    const OfferViewData view = config.GetView(Texts());
    _sticker->Show(view.GetOrEmpty(PromotionsViewHelper::StickerTextKey));
    SetTextOrHide(*_descriptionText, view.GetOrEmpty(PromotionsViewHelper::DescriptionKey));

    const std::vector<OfferPtr> offers = config.PurchasingInfoList();
    for (size_t i = 0; i < _elements.size(); ++i)
    {
        _elements[i]->GetNode().SetActive(i < offers.size());
        if (i >= offers.size())
            continue;
        _elements[i]->GetNode().SetName(offers[i]->OfferId());
        _elements[i]->UpdateElement(offers[i]->Goods());
    }
    if (offers.size() > _elements.size())
        Dbg::LogWarning(Consts::PromotionsTag, config.PromotionId(), "has more offers than its dialog has places.");
}

UniqueDesiredHintPromotionDialogController& UniqueDesiredHintPromotionDialogController::Build(Node& parent)
{
    using View = UniqueDesiredHintPromotionDialogView;
    auto& dialog = AddPromotionDialog<UniqueDesiredHintPromotionDialogController, View>(parent);
    dialog.Find<View>()->LayOut(AddOfferColumn(dialog));
    AddPurchaseCelebration(dialog.GetNode());
    return dialog;
}

void UniqueDesiredHintPromotionDialogController::Setup(PromotionPtr config, DialogPlacementType placementType)
{
    BasePromotionDialogController::Setup(std::move(config), placementType);
    const auto& elements = Find<UniqueDesiredHintPromotionDialogView>()->GetElements();
    const std::vector<OfferPtr> offers = Config().PurchasingInfoList();
    for (size_t i = 0; i < elements.size() && i < offers.size(); ++i)
        AddOffer(elements[i]->PurchaseButton(), offers[i], elements[i]->Find<IPurchisingViewAnimatorInfo>());
}
