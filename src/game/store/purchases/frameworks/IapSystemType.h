#pragma once

#include "base/enums/Enum.h"

#include <optional>
#include <string>

// The purchase system through which the player pays.
ENUM(IapSystemType, None = 0, StoreIap = 1, Xsolla = 2)

namespace IapSystemTypeExtensions
{
// Empty for a system without a module.
std::string ConvertToModuleId(IapSystemType type);
std::string ConvertToAnalyticStoreId(std::optional<IapSystemType> type);
}
