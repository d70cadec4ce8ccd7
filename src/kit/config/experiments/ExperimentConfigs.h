#pragma once

#include "kit/config/experiments/EarlyTestConfig.h"

class RCConsts;

// Replaces built-in values with those of the experiment. It cannot add keys, and a value of the wrong type is skipped.
void ApplyExperimentConfigs(const EarlyTestExperiment& experiment, RCConsts& consts);
