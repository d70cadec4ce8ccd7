#include "game/analytics/bi/BiAnalyticsConsts.h"

#include <map>

Bi::CurrencyTypes BiAnalyticsConsts::ConvertToBiCurrencyType(ItemType type)
{
    using enum Bi::CurrencyTypes;
    static const std::map<ItemType, Bi::CurrencyTypes> types{
        {ItemType::Hint1, HintOpenFirstLetter},    {ItemType::Hint2, HintOpenAnyLetter},
        {ItemType::Hint3, HintOpenSeveralLetters}, {ItemType::Hint4, AutoOpener},
        {ItemType::FreeSpin, WheelSpin},           {ItemType::PurchaseSpin, WheelSpin}};
    return types.at(type);
}

Bi::SourceTypes BiAnalyticsConsts::ConvertToBiSourceType(CurrencySourceType type)
{
    using enum Bi::SourceTypes;
    static const std::map<CurrencySourceType, Bi::SourceTypes> types{
        {CurrencySourceType::Meta, Meta},
        {CurrencySourceType::Core, Core},
        {CurrencySourceType::DailyBonus, DailyBonus},
        {CurrencySourceType::Event, Event},
        {CurrencySourceType::PiggyBank, PiggyBank},
        {CurrencySourceType::Shop, Shop},
        {CurrencySourceType::Offer, Offers},
        {CurrencySourceType::DailyLevel, DailyLevel},
        {CurrencySourceType::Spins, Spins}};
    return types.at(type);
}

Bi::MonetizationTypes BiAnalyticsConsts::ConvertToBiMonetizationType(CurrencyMonetizationType type)
{
    if (type == CurrencyMonetizationType::Rewarded)
        return Bi::MonetizationTypes::Rewarded;
    return type == CurrencyMonetizationType::Iap ? Bi::MonetizationTypes::Iap : Bi::MonetizationTypes::Free;
}

std::string BiAnalyticsConsts::ToBiCurrencyString(ItemType type)
{
    return Bi::BiEventsEnums::ToString(ConvertToBiCurrencyType(type));
}

Bi::CurrencyTypes BiAnalyticsConsts::GetCoinsCurrency()
{
    return Bi::CurrencyTypes::Coins;
}

std::string BiAnalyticsConsts::ToBiCoinsString()
{
    return Bi::BiEventsEnums::ToString(GetCoinsCurrency());
}
