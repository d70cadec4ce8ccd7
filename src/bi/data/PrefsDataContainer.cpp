#include "bi/data/PrefsDataContainer.h"

#include "base/json/JsonText.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "engine/preferences/Preferences.h"

#include <cmath>

namespace Bi
{
namespace
{
std::string WithoutThousandsSeparators(std::string_view number)
{
    return Replace(Trim(number), ",", "");
}
}

bool PrefsDataContainer::Has(const std::string& key)
{
    return _preferences.HasKey(key);
}

void PrefsDataContainer::Delete(const std::string& key)
{
    _preferences.DeleteKey(key);
}

std::string PrefsDataContainer::GetString(const std::string& key, const std::string& defaultValue)
{
    return _preferences.GetString(key, defaultValue);
}

bool PrefsDataContainer::GetBool(const std::string& key, bool defaultValue)
{
    return _preferences.GetInt(key, defaultValue) == 1;
}

int32_t PrefsDataContainer::GetInt(const std::string& key, int32_t defaultValue)
{
    return TryParseInt(Trim(GetString(key))).value_or(defaultValue);
}

int64_t PrefsDataContainer::GetLong(const std::string& key, int64_t defaultValue)
{
    return JsonText::WholeNumber(WithoutThousandsSeparators(GetString(key))).value_or(defaultValue);
}

double PrefsDataContainer::GetDouble(const std::string& key, double defaultValue)
{
    return JsonText::Real(WithoutThousandsSeparators(GetString(key))).value_or(defaultValue);
}

Decimal PrefsDataContainer::GetDecimal(const std::string& key, Decimal defaultValue)
{
    return Decimal::TryParse(WithoutThousandsSeparators(GetString(key))).value_or(defaultValue);
}

float PrefsDataContainer::GetFloat(const std::string& key, float defaultValue)
{
    const float value = float(JsonText::Real(Trim(GetString(key))).value_or(defaultValue));
    return std::isfinite(value) ? value : defaultValue;
}

void PrefsDataContainer::SetString(const std::string& key, const std::string& value)
{
    _preferences.SetString(key, value);
}

void PrefsDataContainer::SetBool(const std::string& key, bool value)
{
    _preferences.SetInt(key, value);
}

void PrefsDataContainer::SetInt(const std::string& key, int32_t value)
{
    SetString(key, std::to_string(value));
}

void PrefsDataContainer::SetLong(const std::string& key, int64_t value)
{
    SetString(key, std::to_string(value));
}

void PrefsDataContainer::SetDouble(const std::string& key, double value)
{
    SetString(key, NumberText(value));
}

void PrefsDataContainer::SetDecimal(const std::string& key, Decimal value)
{
    SetString(key, value.ToString());
}

void PrefsDataContainer::SetFloat(const std::string& key, float value)
{
    SetString(key, NumberText(value));
}
}
