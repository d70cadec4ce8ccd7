#pragma once

#include "engine/nodes/Component.h"
#include "game/events/trading/CustomEventTradeOffer.h"

class Button;
class CustomEventInventory;
class ICustomEventViewProvider;
class Image;
class Label;

// The card of an offer: the items that it requires, how many of them the player has, and its chest. The card updates
// itself when its offer changes.
class CustomEventTradeOfferView : public Component
{
public:
    static CustomEventTradeOfferView& Build(Node& parent, const Place& place);
    void Construct();

    // Without an offer the card is hidden.
    void Setup(SharedTradeOffer offer);
    const SharedTradeOffer& TradeOffer() const { return _offer; }
    // Visible only while the player has all the items for the offer.
    Button& AcceptButton() const { return *_acceptButton; }
    Node& Chest() const;

private:
    struct RecipeItem
    {
        Ref<Image> Tile;
        Ref<Image> TierImage;
        Ref<Label> ProgressText;
        Ref<Node> CompletedIcon;
    };

    void UpdateView();
    void UpdateRecipeViews();

    Service<CustomEventInventory> _inventory;
    Service<ICustomEventViewProvider> _viewProvider;
    SharedTradeOffer _offer;
    Ref<Image> _backgroundImage;
    Ref<Image> _rewardChestImage;
    Ref<Button> _acceptButton;
    Ref<Node> _acceptedText;
    Ref<Node> _recipeItemsPanel;
    std::array<RecipeItem, CustomEventTiers.size()> _recipeItems;
};
