#pragma once

#include "base/container/Container.h"

class Clocks;
class Device;

// Asks the system now and then whether a network is up. Only a game whose server is on another machine has one: all
// else lies on this machine, so a player on a train loses nothing.
class NetworkWatch : public Object, public ITickable
{
public:
    NetworkWatch(Device& device, Clocks& clocks);
    void Tick() override;

private:
    Device& _device;
    Clocks& _clocks;
    double _nextLook = 0;
};
