#include "base/container/Service.h"

#include "base/container/Container.h"

#include <map>

namespace
{
struct Wish
{
    TypeId Type;
    bool IsOptional;
};

// The members that have no service yet, sorted by address, so that those of one object are neighbours.
std::map<ServiceMember*, Wish, std::less<>> waiting;
}

ServiceMember::ServiceMember(TypeId type, bool isOptional)
{
    waiting.emplace(this, Wish{type, isOptional});
}

void ServiceMember::StopWaiting()
{
    waiting.erase(this);
}

void ServiceMember::FindWithin(const void* object, size_t size, Container& container)
{
    const void* end = static_cast<const std::byte*>(object) + size;
    // When a service is missing, this throws; its member and those after it stay in the map.
    for (auto next = waiting.lower_bound(object); next != waiting.end() && std::less<>()(next->first, end);)
    {
        const auto [member, wish] = *next;
        member->_object = wish.IsOptional ? container.TryGet(wish.Type) : container.Get(wish.Type);
        next = waiting.erase(next);
    }
}

void ServiceMember::ThrowMissing()
{
    throw std::logic_error("a service is not there yet, or not at all");
}
