#pragma once

#include "kit/config/experiments/EarlyTestConfig.h"

class Device;

// The first condition that does not hold for this player, or nothing.
std::string FindFailedCondition(
    const std::optional<EarlyTestConditions>& conditions, const Device& device, bool isNewInstall);
