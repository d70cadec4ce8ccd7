#pragma once

#include "bi/formats/Serializer.h"
#include "bi/IInternalLogger.h"
#include "bi/storage/states/IStorageStates.h"
#include "engine/preferences/Preferences.h"

namespace Bi
{
// Keeps each state as a text in the preferences. A damaged one is logged and reads as the default, but is not deleted.
template <class State>
class StorageStatesPrefs : public IStorageStates<State>
{
public:
    StorageStatesPrefs(Preferences& preferences, IInternalLogger& logger) : _preferences(preferences), _logger(logger)
    {
    }

    StateKeys KeysOfStates() override { throw InvalidState("the preferences cannot provide all keys of a storage"); }
    void DeleteState(const std::string& key) override { _preferences.DeleteKey(key); }
    bool Has(const std::string& key) override { return _preferences.HasKey(key); }

    void SetState(const std::string& key, const State& state) override
    {
        _preferences.SetString(key, Serializer::Serialize(state));
    }

    State GetState(const std::string& key, const State& defaultState) override
    {
        State state = defaultState;
        if (Has(key))
            _logger.Try([&] { state = Serializer::Deserialize(_preferences.GetString(key), defaultState); });
        return state;
    }

private:
    Preferences& _preferences;
    IInternalLogger& _logger;
};
}
