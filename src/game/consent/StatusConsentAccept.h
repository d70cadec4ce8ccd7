#pragma once

#include "base/enums/Enum.h"

// What the advertisement networks are told about the player's consent.
ENUM(StatusConsentAccept, Accepted = 0, Rejected = 1, NotSet = 2)
