#pragma once

#include "base/json/Json.h"

#include <memory>
#include <string>
#include <vector>

namespace Bi
{
// A named value that is determined again for every record. If it throws, the record does not contain it.
class IProperty
{
public:
    virtual ~IProperty() = default;
    virtual void Fill(Json& state) = 0;
};

using Properties = std::vector<std::unique_ptr<IProperty>>;

// Writes a value into a block of a record. Throws if the value is null.
void SetProperty(Json& state, std::string_view key, Json value);

// A property with one key and a value of any type that Json takes.
template <class T>
class BaseProperty : public IProperty
{
public:
    virtual std::string_view Key() const = 0;
    virtual T Value() = 0;

    void Fill(Json& state) override { SetProperty(state, Key(), Value()); }
};
}
