#pragma once

#include "engine/nodes/Component.h"
#include "game/events/trading/CustomEventTradeOffer.h"

class Button;
class CustomEventInventory;
class ICustomEventViewProvider;
class Image;
class Label;

// The card of an offer: what it asks for, how much of that the player has, and its chest. It follows its offer.
class CustomEventTradeOfferView : public Component
{
public:
    static CustomEventTradeOfferView& Build(Node& parent, const Place& place);
    void Construct();

    // Without an offer the card is hidden.
    void Setup(SharedTradeOffer offer);
    const SharedTradeOffer& TradeOffer() const { return _offer; }
    // Seen only while the offer is completed.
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
