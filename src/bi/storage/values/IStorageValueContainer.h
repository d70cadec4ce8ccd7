#pragma once

#include "base/events/Event.h"

namespace Bi
{
// Stands for one stored value and tells when it changes: by its own hand, or behind its back.
template <class T>
class IStorageValueContainer : public Object
{
public:
    virtual T GetValue() = 0;
    virtual void SetValue(const T& value) = 0;

    void NotifyChanged() { Notify(OnChanged); }
    void NotifyChangedExternally() { Notify(OnChangedExternally); }

    Event<T> OnChanged;
    Event<T> OnChangedExternally;

private:
    // Nothing is read for nobody.
    void Notify(const Event<T>& event)
    {
        if (!event.IsEmpty())
            event(GetValue());
    }
};
}
