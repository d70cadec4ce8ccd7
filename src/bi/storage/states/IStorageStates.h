#pragma once

#include <optional>
#include <string>
#include <vector>

namespace Bi
{
// Empty if a storage cannot list its keys at the moment.
using StateKeys = std::optional<std::vector<std::string>>;

// Whole records of one type, by key.
template <class State>
class IStorageStates
{
public:
    virtual ~IStorageStates() = default;

    virtual StateKeys KeysOfStates() = 0;
    virtual void SetState(const std::string& key, const State& state) = 0;
    virtual State GetState(const std::string& key, const State& defaultState) = 0;
    virtual void DeleteState(const std::string& key) = 0;
    virtual bool Has(const std::string& key) = 0;
};
}
