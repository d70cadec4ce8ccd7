#pragma once

#include "base/tasks/CancelToken.h"
#include "engine/nodes/Component.h"

// The calls that a pooled component gets from its pool.
class IPoolableObjectBehaviour
{
public:
    virtual ~IPoolableObjectBehaviour() = default;
    // Once, when the copy is made.
    virtual void OnInitialize() {}
    // Each time the copy is taken. A new copy is enabled before that, an idle one after it.
    virtual void OnSetup() {}
    // Each time the copy is given back.
    virtual void OnReset() {}
};

// The main component of a pooled copy. It is not destroyed when it is returned. Whatever belongs to only one use of it
// must therefore hold a PoolRef or the token of that use.
class PoolableObject : public Component, public IPoolableObjectBehaviour
{
public:
    // Between being taken and given back.
    bool IsInUse() const { return _isInUse; }
    // Counts the uses.
    int Generation() const { return _generation; }
    // Is cancelled when the copy is given back.
    CancelToken InUseToken() const { return _use.Token(); }

private:
    friend class ObjectsPool;

    int _generation = 0;
    bool _isInUse = false;
    CancelSource _use;
};

// Refers to a pooled object during one use of it. Becomes empty when the object is returned, and stays empty when it is
// taken again.
template <class T>
class PoolRef
{
public:
    PoolRef() = default;
    PoolRef(T& target) : _target(target), _generation(target.Generation()) {}

    T* Get() const
    {
        T* target = _target.Get();
        return target && target->IsInUse() && target->Generation() == _generation ? target : nullptr;
    }
    T* operator->() const
    {
        if (T* target = Get())
            return target;
        throw MissingObject();
    }
    T& operator*() const { return *operator->(); }
    explicit operator bool() const { return Get() != nullptr; }

private:
    Ref<T> _target;
    int _generation = 0;
};
