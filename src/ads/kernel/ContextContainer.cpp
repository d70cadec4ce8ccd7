#include "ads/kernel/ContextContainer.h"

#include <cstdlib>
#include <cxxabi.h>
#include <utility>

namespace
{
std::string ContextTypeName(const std::type_info& type)
{
    const std::unique_ptr<char, void (*)(void*)> name(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), &std::free);
    return name ? name.get() : type.name();
}
}

ContextContainer::ContextContainer(StateContexts contexts)
{
    for (std::shared_ptr<BaseStateContext>& context : contexts)
    {
        const BaseStateContext& added = *context;
        if (Find(typeid(added)))
            throw ArgumentError("Context type " + ContextTypeName(typeid(added)) + " is already registered.");
        _contexts.push_back(std::move(context));
    }
}

void ContextContainer::Dispose()
{
    if (std::exchange(_isDisposed, true))
        return;
    for (const std::shared_ptr<BaseStateContext>& context : _contexts)
        context->Dispose();
    _contexts.clear();
}

std::shared_ptr<BaseStateContext> ContextContainer::Find(const std::type_info& type) const
{
    for (const std::shared_ptr<BaseStateContext>& context : _contexts)
        if (const BaseStateContext& held = *context; typeid(held) == type)
            return context;
    return nullptr;
}
