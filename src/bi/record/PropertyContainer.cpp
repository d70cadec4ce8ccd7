#include "bi/record/PropertyContainer.h"

#include "bi/IInternalLogger.h"

namespace Bi
{
void SetProperty(Json& state, std::string_view key, Json value)
{
    if (value.IsNull())
        throw InvalidState("Value is null");
    state.Set(key, std::move(value));
}

Json PropertyContainer::Aggregate()
{
    Json block = Json::Object();
    for (const auto& property : _properties)
    {
        try
        {
            property->Fill(block);
        }
        catch (...)
        {
            if (_failed.insert(property.get()).second)
                _logger.LogException(std::current_exception());
        }
    }
    return block;
}
}
