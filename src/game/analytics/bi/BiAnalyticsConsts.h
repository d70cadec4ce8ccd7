#pragma once

#include "bi/BiEventsEnums.h"
#include "kit/goods/CurrencySourceType.h"
#include "kit/goods/ItemType.h"

// What our server calls the game's goods and their sources.
namespace BiAnalyticsConsts
{
constexpr std::string_view BiParameterSource = "source";
constexpr std::string_view BiParameterSourceType = "source_type";
constexpr std::string_view BiParameterMonetizationType = "monetization_type";

Bi::CurrencyTypes ConvertToBiCurrencyType(ItemType type);
Bi::SourceTypes ConvertToBiSourceType(CurrencySourceType type);
// Anything bought with coins counts as free.
Bi::MonetizationTypes ConvertToBiMonetizationType(CurrencyMonetizationType type);
std::string ToBiCurrencyString(ItemType type);

Bi::CurrencyTypes GetCoinsCurrency();
std::string ToBiCoinsString();
}
