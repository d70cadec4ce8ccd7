#pragma once

#include "kit/config/experiments/EarlyTestConfig.h"

class Device;

// The name of the first condition that does not hold for this player; empty if all hold.
std::string FindFailedCondition(
    const std::optional<EarlyTestConditions>& conditions, const Device& device, bool isNewInstall);
