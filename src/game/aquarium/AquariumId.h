#pragma once

#include "base/enums/Enum.h"

// The themed aquariums. Saved data contains these names.
ENUM(AquariumId, Italy, France, PirateBay, Circus, London, Africa, Greece, Japan, Russia, Farm)
