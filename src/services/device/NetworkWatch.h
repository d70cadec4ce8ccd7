#pragma once

#include "base/container/Container.h"

class Clocks;
class Device;

// Checks every few seconds whether a network is up. Used only if the game's server is on another machine. All other
// games work without a network, so they always count as online.
class NetworkWatch : public Object, public ITickable
{
public:
    NetworkWatch(Device& device, Clocks& clocks);
    void Tick() override;

private:
    Device& _device;
    Clocks& _clocks;
    double _nextCheck = 0;
};
