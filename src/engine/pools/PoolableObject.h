#pragma once

#include "base/tasks/CancelToken.h"
#include "engine/nodes/Component.h"

// What a pooled component hears of its pool.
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

// The component that stands for a pooled copy. It does not die when it is given back: whatever was started for one
// use of it holds a PoolRef or the token of this use.
class PoolableObject : public Component, public IPoolableObjectBehaviour
{
public:
    // Between being taken and given back.
    bool IsInUse() const { return _isInUse; }
    // Counts the uses.
    int Generation() const { return _generation; }
    // Is cancelled when the copy is given back.
    CancelToken UseToken() const { return _use.Token(); }

private:
    friend class ObjectsPool;

    int _generation = 0;
    bool _isInUse = false;
    CancelSource _use;
};

// A pooled object during one use of it: empty as soon as it is given back, also when somebody else takes it again.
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
