#pragma once

#include "kit/config/RemoteValues.h"

// Prices and gifts.
class EconomySettings : public Object
{
public:
    explicit EconomySettings(const RemoteValues& config) : _config(config) {}

    // What a new player begins with.
    int InitCoinsAmount() const { return _config.EconomyInitCoinsAmount(); }
    int CoinsPerRewardedVideo() const { return _config.EconomyCoinsPerRewardedVideo(); }

private:
    const RemoteValues& _config;
};
