#pragma once

#include "bi/storage/IStorage.h"

class Preferences;

namespace Bi
{
// Keeps its values in the preferences: a bool as 1 or 0, dates and long numbers as decimal texts. Reading a damaged
// date or long number throws.
class StoragePrefs : public IStorage
{
public:
    explicit StoragePrefs(Preferences& preferences) : _preferences(preferences) {}

    void SetValue(const std::string& key, const StoredValue& value) override;
    StoredValue GetValue(const std::string& key, const StoredValue& defaultValue) override;
    bool Has(const std::string& key) override;

private:
    Preferences& _preferences;
};
}
