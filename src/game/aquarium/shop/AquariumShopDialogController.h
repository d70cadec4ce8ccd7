#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "kit/dialogs/BaseDialogController.h"

#include <vector>

class AquariumPlayerSettings;
class AquariumView;
class BaseAquariumObjectView;
class Button;
class Image;

// One offer: its picture and its price.
class AquariumShopItemView : public Component
{
public:
    static AquariumShopItemView& Build(Node& parent, Callback<> onChoose);

    // The price is grey if the player cannot afford it.
    void InitializeView(const BaseAquariumObjectView& item, bool isAffordable);

private:
    Ref<Image> _itemIconImage;
    Ref<Button> _buyButton;
};

// Lets the player choose the next thing for the aquarium.
class AquariumShopDialogController : public BaseDialogController
{
public:
    using OnChosen = Callback<Ref<BaseAquariumObjectView>>;

    static AquariumShopDialogController& Build(Node& parent);

    // Calls onShopItemClick when the player has chosen something affordable and the dialog has closed, and onPlay when
    // the player leaves to earn more shells.
    void SetupDialog(const AquariumView& aquarium, OnChosen onShopItemClick, Callback<> onPlay);

private:
    void OnShopItemClick(size_t index);
    bool IsAffordable(const BaseAquariumObjectView& item) const;
    void ShowNoShellsDialog();

    Service<const AquariumPlayerSettings> _settings;
    std::vector<Ref<AquariumShopItemView>> _shopItemViews;
    std::vector<Ref<BaseAquariumObjectView>> _shopItems;
    OnChosen _onShopItemClick;
    Callback<> _onPlay;
};
