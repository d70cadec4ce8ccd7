#pragma once

#include "engine/frame/Wait.h"

#include <string>

// Starts the advertisements. There are none yet.
class Advertise : public Object
{
public:
    Task<> Setup() { co_await Wait::NextFrame(); }
    bool IsInitialized() const { return false; }

    // What advertisers may know about the running level.
    void SetExtraData(const std::string& /*key*/, const std::string& /*value*/) {}
    void CleanLevelExtraData() {}
};
