#pragma once

#include "base/log/ExceptionLog.h"
#include "engine/nodes/Component.h"

// The components below a node that implement T, in the order of the tree.
template <class T>
class TreeListeners
{
public:
    // Finds the components that exist now; those added later are not called.
    void Collect(const Node& node)
    {
        const auto found = node.FindAllInSubtree<T>();
        _listeners.assign(found.begin(), found.end());
    }

    void Call(void (T::*method)()) const
    {
        for (const auto& listener : _listeners)
            if (T* target = listener.Get())
                Guarded(TypeName<T>(), [&] { (target->*method)(); });
    }

private:
    std::vector<Ref<T>> _listeners;
};
