#include "game/aquarium/shop/AquariumShopDialogController.h"

#include "engine/layout/LineGroup.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/counters/AquariumDataViews.h"
#include "game/aquarium/dialogs/AquariumMetaInfoDialogController.h"
#include "game/aquarium/tank/AquariumView.h"
#include "game/aquarium/tank/BaseAquariumObjectView.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"

#include <string>

AquariumShopItemView& AquariumShopItemView::Build(Node& parent, Callback<> onChoose)
{
    Node& root = parent.AddNode("Offer", Place::Center({404, 528}));
    auto& view = root.Add<AquariumShopItemView>();
    view._buyButton = AddButton(root, Place::Bottom({404, 128}), Kelp, "", {.Name = "Price", .Picture = "icons/shell"});
    view._buyButton->OnClick.Add(std::move(onChoose));

    Node& tile = AddImage(root, Place::Top({404, 376}), "panels/plain", Colors::ShopWaves[0]).GetNode();
    tile.Add<ClickArea>().OnClick.Add(view._buyButton.Get(), &Button::Click);
    view._itemIconImage = AddImage(tile, Place::Fill(44, 44, 44, 44), "");
    view._itemIconImage->SetKeepsProportions(true);
    return view;
}

void AquariumShopItemView::InitializeView(const BaseAquariumObjectView& item, bool isAffordable)
{
    _itemIconImage->SetPicture(item.PreviewSprite);
    _buyButton->Find<ButtonLook>()->SetText(std::to_string(item.ItemInfo().Cost));
    _buyButton->Find<ButtonLook>()->SetLooksDisabled(!isAffordable);
}

AquariumShopDialogController& AquariumShopDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<AquariumShopDialogController>(parent, {.Title = "Aquarium.Decorate", .Height = 920});
    Node& panel = dialog.Panel();
    AddLabel(
        panel, Place::TopLeft({600, 96}, 48, 192), Style::Body, "Dialog.Aquarium.Shop.Message", Colors::InkSoft,
        AlignX::Left);
    AquariumShellsCountView::Build(panel, Place::TopRight({}, 48, 200));

    Node& offers = panel.AddNode("Offers", Place::BottomRow(528, 72));
    offers.Add<HorizontalGroup>(LineSettings{.Spacing = 32});
    for (size_t i = 0; i < AquariumPlayerSettings::MaxOffers; ++i)
    {
        auto& slot = AquariumShopItemView::Build(
            offers, {&dialog, [i](AquariumShopDialogController& self) { self.OnShopItemClick(i); }});
        slot.GetNode().SetName("Offer" + std::to_string(i + 1));
        dialog._shopItemViews.push_back(slot);
    }
    return dialog;
}

void AquariumShopDialogController::SetupDialog(
    const AquariumView& aquarium, OnChosen onShopItemClick, Callback<> onPlay)
{
    _shopItems = aquarium.GetShopObjectViews();
    _onShopItemClick = std::move(onShopItemClick);
    _onPlay = std::move(onPlay);
    for (size_t i = 0; i < _shopItemViews.size(); ++i)
    {
        _shopItemViews[i]->GetNode().SetActive(i < _shopItems.size());
        if (i < _shopItems.size())
            _shopItemViews[i]->InitializeView(*_shopItems[i], IsAffordable(*_shopItems[i]));
    }
}

void AquariumShopDialogController::OnShopItemClick(size_t index)
{
    if (index >= _shopItems.size() || !_shopItems[index])
        return;
    const Ref<BaseAquariumObjectView> item = _shopItems[index];
    if (!IsAffordable(*item))
        return ShowNoShellsDialog();
    OnClosed.Add([onChosen = _onShopItemClick, item] { onChosen(item); });
    CloseDialog();
}

bool AquariumShopDialogController::IsAffordable(const BaseAquariumObjectView& item) const
{
    return item.ItemInfo().Cost <= _settings->ShellsCount;
}

void AquariumShopDialogController::ShowNoShellsDialog()
{
    auto& info = Dialogs().ShowDialog<AquariumMetaInfoDialogController>();
    info.SetupDialog(AquariumInfoDialogType::NoShells);
    info.OnConfirm.Add(
        this,
        [](AquariumShopDialogController& self)
        {
            self.CloseDialog();
            self._onPlay();
        });
}
