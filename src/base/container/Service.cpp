#include "base/container/Service.h"

#include "base/container/Container.h"

#include <map>

namespace
{
struct Dependency
{
    TypeId Type;
    bool IsOptional;
};

// The members that have no service yet, sorted by address, so that those of one object are neighbours.
std::map<ServiceMember*, Dependency, std::less<>> unresolved;
}

ServiceMember::ServiceMember(TypeId type, bool isOptional)
{
    unresolved.emplace(this, Dependency{type, isOptional});
}

void ServiceMember::Unregister()
{
    unresolved.erase(this);
}

void ServiceMember::InjectInto(const void* object, size_t size, Container& container)
{
    const void* end = static_cast<const std::byte*>(object) + size;
    // When a service is missing, this throws; its member and those after it stay in the map.
    for (auto next = unresolved.lower_bound(object); next != unresolved.end() && std::less<>()(next->first, end);)
    {
        const auto [member, dependency] = *next;
        member->_object = dependency.IsOptional ? container.TryGet(dependency.Type) : container.Get(dependency.Type);
        next = unresolved.erase(next);
    }
}

void ServiceMember::ThrowMissing()
{
    throw std::logic_error("a service is not there yet, or not at all");
}
