#include "base/container/Service.h"

#include "base/container/Container.h"

void ServicePlaces::Learn(const void* object, size_t size, size_t before)
{
    if (!_places)
    {
        auto places = std::make_unique<std::vector<Place>>();
        for (size_t i = before; i < _made.size(); ++i)
        {
            const Member& member = _made[i];
            const size_t offset = reinterpret_cast<uintptr_t>(member.Address) - reinterpret_cast<uintptr_t>(object);
            if (offset < size)
                places->push_back({offset, member.Type, member.IsOptional});
        }
        _places = places.release();
    }
    _made.resize(before);
}

void ServicePlaces::FillPlaces(Container& container, void* object) const
{
    for (const Place& place : *_places)
    {
        auto* member = reinterpret_cast<ServiceMember*>(static_cast<std::byte*>(object) + place.Offset);
        member->_object = place.IsOptional ? container.TryGet(place.Type) : container.Get(place.Type);
    }
}

ServiceMember::ServiceMember(TypeId type, bool isOptional)
{
    ServicePlaces::_made.push_back({this, type, isOptional});
}

void ServiceMember::ThrowMissing()
{
    throw std::logic_error("a service is not there yet, or not at all");
}
