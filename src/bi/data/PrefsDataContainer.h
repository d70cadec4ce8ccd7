#pragma once

#include "bi/data/IDataContainer.h"

class Preferences;

namespace Bi
{
// Stores each key as a separate entry of the preferences. Numbers are stored as text; a damaged one counts as missing.
class PrefsDataContainer : public IDataContainer
{
public:
    explicit PrefsDataContainer(Preferences& preferences) : _preferences(preferences) {}

    // The preferences save themselves at the end of the frame.
    void Save() override {}
    bool Has(const std::string& key) override;
    void Delete(const std::string& key) override;

    std::string GetString(const std::string& key, const std::string& defaultValue = {}) override;
    bool GetBool(const std::string& key, bool defaultValue = false) override;
    int32_t GetInt(const std::string& key, int32_t defaultValue = 0) override;
    int64_t GetLong(const std::string& key, int64_t defaultValue = 0) override;
    double GetDouble(const std::string& key, double defaultValue = 0) override;
    Decimal GetDecimal(const std::string& key, Decimal defaultValue = {}) override;
    float GetFloat(const std::string& key, float defaultValue = 0) override;

    void SetString(const std::string& key, const std::string& value) override;
    void SetBool(const std::string& key, bool value) override;
    void SetInt(const std::string& key, int32_t value) override;
    void SetLong(const std::string& key, int64_t value) override;
    void SetDouble(const std::string& key, double value) override;
    void SetDecimal(const std::string& key, Decimal value) override;
    void SetFloat(const std::string& key, float value) override;

protected:
    Preferences& _preferences;
};
}
