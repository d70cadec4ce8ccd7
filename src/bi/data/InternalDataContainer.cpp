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
    _document.Data.Remove(key);
    Save();
}

const std::string* InternalDataContainer::FindText(const std::string& key) const
{
    const std::string* text = _document.Data.Find(key);
    return text && !text->empty() ? text : nullptr;
}

std::string InternalDataContainer::GetString(const std::string& key, const std::string& defaultValue)
{
    const std::string* text = FindText(key);
    return text ? *text : defaultValue;
}

bool InternalDataContainer::GetBool(const std::string& key, bool defaultValue)
{
    const std::string* text = FindText(key);
    return text ? EqualIgnoringCase(*text, "True") : defaultValue;
}

int32_t InternalDataContainer::GetInt(const std::string& key, int32_t defaultValue)
{
    const std::string* text = FindText(key);
    return text ? TryParseInt(*text).value_or(0) : defaultValue;
}

int64_t InternalDataContainer::GetLong(const std::string& key, int64_t defaultValue)
{
    const std::string* text = FindText(key);
    return text ? TryParseInt64(*text).value_or(0) : defaultValue;
}

double InternalDataContainer::GetDouble(const std::string& key, double defaultValue)
{
    const std::string* text = FindText(key);
    return text ? JsonText::Real(*text).value_or(0) : defaultValue;
}

Decimal InternalDataContainer::GetDecimal(const std::string& key, Decimal defaultValue)
{
    const std::string* text = FindText(key);
    return text ? Decimal::TryParse(*text).value_or(Decimal()) : defaultValue;
}

float InternalDataContainer::GetFloat(const std::string& key, float defaultValue)
{
    return float(GetDouble(key, defaultValue));
}

void InternalDataContainer::SetBool(const std::string& key, bool value)
{
    SetString(key, value ? "True" : "False");
}

void InternalDataContainer::SetInt(const std::string& key, int32_t value)
{
    SetString(key, std::to_string(value));
}

void InternalDataContainer::SetLong(const std::string& key, int64_t value)
{
    SetString(key, std::to_string(value));
}

void InternalDataContainer::SetDouble(const std::string& key, double value)
{
    SetString(key, FixedText(value, StoredDecimals));
}

void InternalDataContainer::SetDecimal(const std::string& key, Decimal value)
{
    // A sum has the places of the longer number.
    SetString(key, (value.Round(StoredDecimals) + Decimal::Parse("0.00000")).ToString());
}

void InternalDataContainer::SetFloat(const std::string& key, float value)
{
    SetString(key, FixedText(value, StoredDecimals));
}
}
