#pragma once

#include "base/collections/OrderedMap.h"
#include "base/objects/Object.h"

class IMediationSdk;

// What advertisers may know about the player's game.
class IAdExtraData
{
public:
    virtual ~IAdExtraData() = default;

    // Throws if the key already exists.
    virtual void AddExtraData(const std::string& key, const std::string& value) = 0;
    virtual void RemoveExtraData(const std::string& key) = 0;
    // "lvl=12, fbase_id=…"
    virtual std::string GetAllDataString() const = 0;
};

// Tells the mediation each change at once.
class MaxExtraData : public Object, public IAdExtraData
{
public:
    explicit MaxExtraData(IMediationSdk& sdk) : _sdk(sdk) {}

    void AddExtraData(const std::string& key, const std::string& value) override;
    void RemoveExtraData(const std::string& key) override;
    std::string GetAllDataString() const override;

private:
    IMediationSdk& _sdk;
    OrderedMap<std::string, std::string> _extraDataCache;
};
