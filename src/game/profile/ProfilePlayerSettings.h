#pragma once

#include "base/objects/Object.h"

#include <string>

class ProfilePlayerSettings : public Object
{
public:
    std::string StoreState() const { return {}; }
};
