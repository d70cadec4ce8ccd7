#include "game/events/trading/dialog/CustomEventTradeOfferView.h"

#include "game/events/trading/CustomEventInventory.h"
#include "game/events/trading/CustomEventViewProviders.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"

namespace
{
constexpr float RecipeTileWidth = 168;
constexpr float RecipeTileStep = 192;
// The space to the left of the arrow. The tiles of a long recipe shrink to fit into it.
constexpr float MaxRecipeWidth = 440;
constexpr float UnavailableOpacity = 0.55f;
}

CustomEventTradeOfferView& CustomEventTradeOfferView::Build(Node& parent, const Place& place)
{
    Image& background = AddCard(parent, place);
    Node& card = background.GetNode();
    card.SetName("Offer");
    auto& view = card.Add<CustomEventTradeOfferView>();
    view._backgroundImage = background;

    view._recipeItemsPanel = card.AddNode("Recipe", Place::Box(40, 32, 0, 216));
    for (float x = 0; RecipeItem & item : view._recipeItems)
    {
        item.Tile = AddImage(
            *view._recipeItemsPanel, Place::Box(x, 0, RecipeTileWidth, 216), "panels/plain", Colors::TileEvent);
        Node& tile = item.Tile->GetNode();
        item.TierImage = AddImage(tile, Place::Top({120, 120}, 20), "icons/gift");
        item.ProgressText = AddLabel(tile, Place::Box(8, 150, 152, 48), Style::BarNumbers);
        item.ProgressText->GetNode().SetName("Progress");
        item.CompletedIcon = AddImage(tile, Place::TopRight({48, 48}, -10, -10), "map/node-done").GetNode();
        x += RecipeTileStep;
    }

    AddImage(card, Place::Box(492, 112, 56, 56), "glyphs/forward", Colors::InkSoft);
    view._rewardChestImage = AddImage(card, Place::Box(616, 56, 168, 168), "items/chest-wood");
    view._acceptButton = AddButton(
        card, Place::Box(584, 160, 232, 104), Kelp, "CustomEvent.Dialog.Trade.Accept", {.Name = "AcceptButton"});
    view._acceptedText = AddLabel(
                             card, Place::Box(572, 180, 256, 56), Style::CardTitle, "CustomEvent.Dialog.Trade.Accepted",
                             Colors::KelpDeep)
                             .GetNode();
    return view;
}

void CustomEventTradeOfferView::Construct()
{
    _inventory->ItemsChanged.Add(this, &CustomEventTradeOfferView::UpdateView);
    _viewProvider->Initialized.Add(this, &CustomEventTradeOfferView::UpdateView);
}

void CustomEventTradeOfferView::Setup(SharedTradeOffer offer)
{
    if (_offer)
        _offer->StatusChanged.RemoveAll(this);
    _offer = std::move(offer);
    if (_offer)
        _offer->StatusChanged.Add(this, &CustomEventTradeOfferView::UpdateView);
    GetNode().SetActive(_offer != nullptr);
    UpdateView();
}

Node& CustomEventTradeOfferView::Chest() const
{
    return _rewardChestImage->GetNode();
}

void CustomEventTradeOfferView::UpdateView()
{
    if (!_offer)
        return;

    using enum CustomEventTradeOfferStatus;
    const CustomEventTradeOfferStatus status = _offer->Status();
    _backgroundImage->SetPicture(status == Completed ? "panels/card-gold" : "panels/card");
    _backgroundImage->SetColor(status == Unavailable ? Colors::TileClosed : Colors::White);
    _acceptButton->GetNode().SetActive(status == Completed);
    _acceptedText->SetActive(status == Accepted);

    _rewardChestImage->SetPicture(
        CustomEventChestsViewConfig::GetChestViewData(_offer->RecipeIndex).Picture(status == Accepted));
    const bool isRaised = status == Completed || status == Accepted;
    Chest().SetPlace(isRaised ? Place::Box(632, 20, 136, 136) : Place::Box(616, 56, 168, 168));
    for (Node* part : {&Chest(), _recipeItemsPanel.Get()})
        part->SetOpacity(status == Unavailable ? UnavailableOpacity : 1);
    UpdateRecipeViews();
}

void CustomEventTradeOfferView::UpdateRecipeViews()
{
    const bool isAccepted = _offer->Status() == CustomEventTradeOfferStatus::Accepted;
    const std::vector<CustomEventTier> tiers = _offer->RecipeParts.Keys();
    _recipeItemsPanel->SetScale(std::min(1.f, MaxRecipeWidth / (RecipeTileStep * float(tiers.size()))));
    for (size_t i = 0; i < _recipeItems.size(); ++i)
    {
        const RecipeItem& item = _recipeItems[i];
        item.Tile->GetNode().SetActive(i < tiers.size());
        if (i >= tiers.size())
            continue;

        const int owned = _inventory->GetTierItemsCount(tiers[i]);
        const int needed = _offer->RecipeParts.At(tiers[i]);
        item.TierImage->SetPicture(_viewProvider->GetTierSprite(tiers[i]));
        item.ProgressText->SetText(Format("{0}/{1}", owned, needed));
        item.ProgressText->GetNode().SetActive(!isAccepted);
        item.CompletedIcon->SetActive(isAccepted || owned >= needed);
    }
}
