#pragma once

#include "bi/record/IProperty.h"

#include <set>

namespace Bi
{
class IInternalLogger;

// The three blocks of a record.
namespace BiContainerKeys
{
constexpr const char* System = "main_data";
constexpr const char* State = "state";
constexpr const char* Event = "event_data";
}

// One block of a record, filled by its properties in their order.
class PropertyContainer
{
public:
    PropertyContainer(std::string key, Properties properties, IInternalLogger& internalLogger)
        : _key(std::move(key)),
          _properties(std::move(properties)),
          _logger(internalLogger)
    {
    }

    const std::string& Key() const { return _key; }
    const Properties& Members() const { return _properties; }

    // A property that fails is left out; only its first failure is logged.
    Json Aggregate();

private:
    std::string _key;
    Properties _properties;
    IInternalLogger& _logger;
    std::set<const IProperty*> _failed;
};
}
