#include "bi/data/InternalDataContainer.h"

#include "base/json/JsonText.h"
#include "base/text/Letters.h"
#include "base/text/Numbers.h"
#include "bi/data/BiPrefsStorage.h"

namespace Bi
{
namespace
{
constexpr int StoredDecimals = 5;
}

void InternalData::Fields(Archive& a)
{
    a("Data", Data);
}

InternalDataContainer::InternalDataContainer(Preferences& preferences)
    : _preferences(preferences),
      _document(BiPrefsStorage(preferences).GetObject<InternalData>(Key))
{
}

void InternalDataContainer::Save()
{
    BiPrefsStorage(_preferences).SetObject(Key, _document);
}

void InternalDataContainer::Delete(const std::string& key)
{
    std::apply([&](auto&... caches) { (caches.erase(key), ...); }, _caches);
    _document.Data.Remove(key);
    Save();
}

template <class T, class Parser>
T InternalDataContainer::Read(const std::string& key, const T& defaultValue, Parser parse) const
{
    const Cache<T>& cache = std::get<Cache<T>>(_caches);
    if (const auto cached = cache.find(key); cached != cache.end())
        return cached->second;
    const std::string* text = _document.Data.Find(key);
    return text && !text->empty() ? parse(*text) : defaultValue;
}

template <class T>
void InternalDataContainer::Write(const std::string& key, const T& value, std::string text)
{
    std::get<Cache<T>>(_caches).insert_or_assign(key, value);
    _document.Data.Set(key, std::move(text));
}

std::string InternalDataContainer::GetString(const std::string& key, const std::string& defaultValue)
{
    return Read(key, defaultValue, [](const std::string& text) { return text; });
}

bool InternalDataContainer::GetBool(const std::string& key, bool defaultValue)
{
    return Read(key, defaultValue, [](const std::string& text) { return EqualIgnoringCase(text, "True"); });
}

int32_t InternalDataContainer::GetInt(const std::string& key, int32_t defaultValue)
{
    return Read(key, defaultValue, [](const std::string& text) { return TryParseInt(text).value_or(0); });
}

int64_t InternalDataContainer::GetLong(const std::string& key, int64_t defaultValue)
{
    return Read(key, defaultValue, [](const std::string& text) { return TryParseInt64(text).value_or(0); });
}

double InternalDataContainer::GetDouble(const std::string& key, double defaultValue)
{
    return Read(key, defaultValue, [](const std::string& text) { return JsonText::Real(text).value_or(0); });
}

Decimal InternalDataContainer::GetDecimal(const std::string& key, Decimal defaultValue)
{
    return Read(key, defaultValue, [](const std::string& text) { return Decimal::TryParse(text).value_or(Decimal()); });
}

float InternalDataContainer::GetFloat(const std::string& key, float defaultValue)
{
    return Read(key, defaultValue, [](const std::string& text) { return float(JsonText::Real(text).value_or(0)); });
}

void InternalDataContainer::SetString(const std::string& key, const std::string& value)
{
    Write(key, value, value);
}

void InternalDataContainer::SetBool(const std::string& key, bool value)
{
    Write(key, value, value ? "True" : "False");
}

void InternalDataContainer::SetInt(const std::string& key, int32_t value)
{
    Write(key, value, std::to_string(value));
}

void InternalDataContainer::SetLong(const std::string& key, int64_t value)
{
    Write(key, value, std::to_string(value));
}

void InternalDataContainer::SetDouble(const std::string& key, double value)
{
    Write(key, value, FixedText(value, StoredDecimals));
}

void InternalDataContainer::SetDecimal(const std::string& key, Decimal value)
{
    // Adding 0.00000 makes sure that the text has five decimal places.
    Write(key, value, (value.Round(StoredDecimals) + Decimal::Parse("0.00000")).ToString());
}

void InternalDataContainer::SetFloat(const std::string& key, float value)
{
    Write(key, value, FixedText(value, StoredDecimals));
}
}
