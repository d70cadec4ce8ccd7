#pragma once

#include "base/enums/Enum.h"

// The themed aquariums. Their names stand in saved data.
ENUM(AquariumId, Italy, France, PirateBay, Circus, London, Africa, Greece, Japan, Russia, Farm)
