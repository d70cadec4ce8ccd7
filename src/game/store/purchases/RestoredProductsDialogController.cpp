#include "game/store/purchases/RestoredProductsDialogController.h"

#include "game/store/buttons/PromotionPurchisingViewAnimator.h"
#include "game/store/goods/GoodsTilesView.h"
#include "game/store/goods/OfferColumn.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

RestoredProductsDialogController& RestoredProductsDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<RestoredProductsDialogController>(
        parent, {.Title = "Store.Restored.Title", .ClosesOnBackgroundClick = false, .HasClose = false});
    dialog.Panel().SetName("RestoredPurchases");
    Node& column = AddOfferColumn(dialog);
    AddOfferPicture(column, "items/chest-teal-open");
    AddParagraph(column, Place::Center({OfferColumnWidth, 112}), "Store.Restored.Text");
    dialog._view = AddOfferGoods(column);
    column.AddNode("Gap", Place::Center({}));
    dialog._getButton = AddButton(
        column, Place::Center({600, 152}), Kelp, "Store.Collect", {.Name = "CollectButton", .Text = Style::Title});

    Node& tiles = dialog._view->GetNode();
    dialog._startPoints = &tiles.Add<PurchasingViewAnimatorInfo>(tiles, tiles);
    dialog._animator = AddPurchaseCelebration(dialog.GetNode());
    return dialog;
}

void RestoredProductsDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    _getButton->OnClick.Add(this, &RestoredProductsDialogController::OnGetButton);
}

void RestoredProductsDialogController::Setup(GoodsMap goods)
{
    _items = std::move(goods);
    _view->Show(_items);
}

void RestoredProductsDialogController::OnReset()
{
    Tweens::Kill(this);
    _view->Clear();
    _items.Clear();
    _isButtonPressed = false;
    _getButton->SetInteractable(true);
}

void RestoredProductsDialogController::OnGetButton()
{
    _isButtonPressed = true;
    _getButton->SetInteractable(false);
    _animator->Play(*_startPoints, _items, {this, &RestoredProductsDialogController::OnCollected}).SetTag(this);
}

void RestoredProductsDialogController::OnCollected()
{
    _isButtonPressed = false;
    CloseDialog();
}
