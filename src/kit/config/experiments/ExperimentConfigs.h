#pragma once

#include "kit/config/experiments/EarlyTestConfig.h"

class RCConsts;

// Puts the new values in the place of the built-in ones. Experiments cannot add keys, and
// what does not fit changes nothing.
void ApplyExperimentConfigs(const EarlyTestExperiment& experiment, RCConsts& consts);
