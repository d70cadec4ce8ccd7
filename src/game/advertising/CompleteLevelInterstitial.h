#pragma once

#include "base/objects/Object.h"

// The advertisement between two levels.
class CompleteLevelInterstitial : public Object
{
public:
    void ShowAdMainLevel() {}
};
