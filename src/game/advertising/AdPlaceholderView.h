#pragma once

#include "base/objects/Object.h"

#include <string>

// The screen that stands in for an advertisement that does not start.
class AdPlaceholderView : public Object
{
public:
    static constexpr const char* AdTypeRewarded = "rv";
    static constexpr const char* AdTypeInterstitial = "inters";

    std::string AdType;
};
