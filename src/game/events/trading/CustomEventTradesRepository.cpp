#include "game/events/trading/CustomEventTradesRepository.h"

namespace
{
// A damaged recipe without a price would give its chest away for nothing.
bool HasPrice(const CustomEventRecipe& recipe)
{
    const auto isValid = [](const auto& part)
    { return part.second > 0 && std::ranges::count(CustomEventTiers, part.first) > 0; };
    return !recipe.RecipeParts.IsEmpty() && std::ranges::all_of(recipe.RecipeParts, isValid);
}
}

CustomEventTradesRepository::CustomEventTradesRepository(
    CustomEventPlayerSettings& settings, CustomEventInventory& inventory, ICustomEventTradeGenerationService& generator)
    : _settings(settings),
      _inventory(inventory),
      _generator(generator)
{
    for (const CustomEventRecipe& recipe : settings.CurrentTrades.Get())
        if (HasPrice(recipe) && _offers.size() < InitialTradesCount)
            _offers.push_back(std::make_shared<CustomEventTradeOffer>(recipe));
}

int CustomEventTradesRepository::TradesAvailableCount() const
{
    return int(std::ranges::count(_offers, CustomEventTradeOfferStatus::Completed, &CustomEventTradeOffer::Status));
}

void CustomEventTradesRepository::GenerateInitialTrades()
{
    for (int i = 0; i < InitialTradesCount; ++i)
        _offers.push_back(_generator.GenerateTradeOffer());
    Store();
    TradesGenerated();
    TradesUpdated();
}

SharedTradeOffer CustomEventTradesRepository::CreateNewTrade()
{
    const SharedTradeOffer offer = _offers.emplace_back(_generator.GenerateTradeOffer());
    Store();
    CheckTradeAvailability(*offer);
    TradesUpdated();
    return offer;
}

SharedTradeOffer CustomEventTradesRepository::SubstituteTradeWithNew(const CustomEventTradeOffer& offer)
{
    RemoveTrade(offer);
    return CreateNewTrade();
}

void CustomEventTradesRepository::RemoveTrade(const CustomEventTradeOffer& offer)
{
    const auto found = std::ranges::find_if(_offers, [&](const auto& open) { return *open == offer; });
    if (found != _offers.end())
        _offers.erase(found);
    Store();
}

void CustomEventTradesRepository::UpdateTradesAvailability()
{
    for (const auto& offer : _offers)
        if (offer->CanBeAccepted())
            CheckTradeAvailability(*offer);
    TradesUpdated();
}

void CustomEventTradesRepository::DisableNotCompletedTrades()
{
    using enum CustomEventTradeOfferStatus;
    for (const auto& offer : _offers)
        if (offer->Status() == InProgress || offer->Status() == Unavailable)
            offer->Disable();
}

void CustomEventTradesRepository::ClearTrades()
{
    _settings.CurrentTrades.Delete();
    _settings.ClearAllTradeIndexes();
    _settings.LastTradeIndex = 0;
    _offers.clear();
}

void CustomEventTradesRepository::SetRecipeIndexFromCheats(int index)
{
    _settings.LastTradeIndex = index;
    int number = std::numeric_limits<int32_t>::max();
    for (const auto& offer : _offers)
        offer->SetIndex(number--);
    Store();
}

void CustomEventTradesRepository::CheckTradeAvailability(CustomEventTradeOffer& offer) const
{
    const auto isCovered = [&](const auto& part) { return _inventory.GetTierItemsCount(part.first) >= part.second; };
    const bool isEnough = std::ranges::all_of(offer.RecipeParts, isCovered);
    if (isEnough != (offer.Status() == CustomEventTradeOfferStatus::Completed))
        isEnough ? offer.Complete() : offer.UnComplete();
}

void CustomEventTradesRepository::Store()
{
    std::vector<CustomEventRecipe> recipes;
    for (const auto& offer : _offers)
        recipes.push_back(*offer);
    _settings.CurrentTrades = recipes;
}
