#pragma once

#include "base/events/Event.h"

namespace Bi
{
// Represents one stored value. It has one event for changes made through it, and one for changes made elsewhere.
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
    // Reads the value only if somebody is listening.
    void Notify(const Event<T>& event)
    {
        if (!event.IsEmpty())
            event(GetValue());
    }
};
}
