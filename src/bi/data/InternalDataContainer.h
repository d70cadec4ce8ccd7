#pragma once

#include "base/collections/OrderedMap.h"
#include "bi/data/IDataContainer.h"

#include <map>
#include <tuple>

class Archive;
class Preferences;

namespace Bi
{
// The stored document: a text for each key.
struct InternalData
{
    OrderedMap<std::string, std::string> Data;

    void Fields(Archive& a);
};

// The client's own saved data: one document under one key of the preferences. A missing or empty value reads as the
// caller's default, a damaged one as 0 or false. Values set in this run are returned exactly as they were set.
class InternalDataContainer : public IDataContainer
{
public:
    static constexpr const char* Key = "bi_analytics_user_data";

    explicit InternalDataContainer(Preferences& preferences);

    void Save() override;
    bool Has(const std::string& key) override { return _document.Data.Contains(key); }
    // Saves at once.
    void Delete(const std::string& key) override;

    std::string GetString(const std::string& key, const std::string& defaultValue) override;
    bool GetBool(const std::string& key, bool defaultValue) override;
    int32_t GetInt(const std::string& key, int32_t defaultValue) override;
    int64_t GetLong(const std::string& key, int64_t defaultValue) override;
    double GetDouble(const std::string& key, double defaultValue) override;
    Decimal GetDecimal(const std::string& key, Decimal defaultValue) override;
    float GetFloat(const std::string& key, float defaultValue) override;

    void SetString(const std::string& key, const std::string& value) override;
    void SetBool(const std::string& key, bool value) override;
    void SetInt(const std::string& key, int32_t value) override;
    void SetLong(const std::string& key, int64_t value) override;
    // Later runs get these three values rounded to five decimal places.
    void SetDouble(const std::string& key, double value) override;
    void SetDecimal(const std::string& key, Decimal value) override;
    void SetFloat(const std::string& key, float value) override;

private:
    template <class T>
    using Cache = std::map<std::string, T>;

    template <class T, class Parser>
    T Read(const std::string& key, const T& defaultValue, Parser parse) const;
    template <class T>
    void Write(const std::string& key, const T& value, std::string text);

    Preferences& _preferences;
    InternalData _document;
    std::tuple<
        Cache<std::string>, Cache<bool>, Cache<int32_t>, Cache<int64_t>, Cache<double>, Cache<Decimal>, Cache<float>>
        _caches;
};
}
