#include "game/store/purchases/PurchaseSheet.h"

#include "engine/app/ForeignScreens.h"
#include "engine/layout/LineGroup.h"
#include "engine/nodes/Scene.h"
#include "game/store/goods/GoodsTilesView.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "kit/widgets/panels/DialogPanel.h"

void PurchaseSheet::Build(Node& root)
{
    Node& sheet = root.AddNode("PurchaseSheet");
    AddColorRect(sheet, Place::Fill(), Colors::Dim);
    Node& panel = AddDialogPanel(sheet, {.Height = 1144, .Title = "Store.Payment.Title", .HasClose = false}).GetNode();

    Node& goods = panel.AddNode("Goods", Place::TopRow(BoundleContainerElementView::Size.Y, 208));
    goods.Add<HorizontalGroup>(LineSettings{.Spacing = 16});
    for (const auto& [kind, count] : root.GetContainer().Get<PurchasesPlayerSettings>().Goods(_product.Id).Get().Goods)
        root.GetScene().Create<BoundleContainerElementView>(goods).Setup(kind, count, Colors::TileReward);

    AddParagraph(panel, Place::TopRow(152, 364, 64, 64), "Store.Payment.Text", Colors::InkSoft);
    AddAnswer(
        panel, "PayButton", Place::Bottom({640, 136}, 456), Coral, {"Store.Payment.Pay", _product.LocalizedPriceText},
        PaymentAnswer::Pay);
    AddAnswer(panel, "CancelButton", Place::Bottom({640, 112}, 320), Ocean, "SignIn.Cancel", PaymentAnswer::Cancel);
    AddAnswer(
        panel, "PayLaterButton", Place::Bottom({640, 112}, 184), Paper, "Store.Payment.Later", PaymentAnswer::PayLater);
    AddAnswer(
        panel, "DeclineButton", Place::Bottom({640, 112}, 48), Paper, "Store.Payment.Decline", PaymentAnswer::Decline);
}

void PurchaseSheet::AddAnswer(
    Node& panel, const char* name, const Place& place, ButtonKind kind, Phrase text, PaymentAnswer answer)
{
    const auto choose = [answer](PurchaseSheet& self)
    {
        if (self.IsClosed())
            return;
        self._answer = answer;
        if (answer == PaymentAnswer::Pay || answer == PaymentAnswer::PayLater)
            self._onPaid();
        self.Close();
    };
    AddButton(panel, place, kind, std::move(text), {.Name = name}).OnClick.Add(this, choose);
}

Task<PaymentAnswer> PaymentPresenter::Ask(StoreProduct product, Callback<> onPaid)
{
    const auto sheet = std::make_shared<PurchaseSheet>(std::move(product), std::move(onPaid));
    co_await _screens.RunForeignScreen(sheet);
    co_return sheet->Answer();
}
