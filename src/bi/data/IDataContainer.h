#pragma once

#include "base/math/Decimal.h"

#include <cstdint>
#include <string>

namespace Bi
{
// Saved values by key. Changes reach the next run only after Save.
class IDataContainer
{
public:
    virtual ~IDataContainer() = default;

    virtual void Save() = 0;
    virtual bool Has(const std::string& key) = 0;
    virtual void Delete(const std::string& key) = 0;

    virtual std::string GetString(const std::string& key, const std::string& defaultValue) = 0;
    virtual bool GetBool(const std::string& key, bool defaultValue) = 0;
    virtual int32_t GetInt(const std::string& key, int32_t defaultValue) = 0;
    virtual int64_t GetLong(const std::string& key, int64_t defaultValue) = 0;
    virtual double GetDouble(const std::string& key, double defaultValue) = 0;
    virtual Decimal GetDecimal(const std::string& key, Decimal defaultValue) = 0;
    virtual float GetFloat(const std::string& key, float defaultValue) = 0;

    virtual void SetString(const std::string& key, const std::string& value) = 0;
    virtual void SetBool(const std::string& key, bool value) = 0;
    virtual void SetInt(const std::string& key, int32_t value) = 0;
    virtual void SetLong(const std::string& key, int64_t value) = 0;
    virtual void SetDouble(const std::string& key, double value) = 0;
    virtual void SetDecimal(const std::string& key, Decimal value) = 0;
    virtual void SetFloat(const std::string& key, float value) = 0;
};
}
