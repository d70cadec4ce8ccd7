#pragma once

#include "base/container/TypeId.h"
#include "base/events/Event.h"

#include <string>
#include <string_view>
#include <vector>

// Blocks all touches while at least one object holds the lock, such as an animation that must not be interrupted. If a
// listener of a touch changes the lock, this takes effect after the touches of that frame.
class InputController : public Object
{
public:
    // Locking twice with the same object counts once. When the object is destroyed, its lock ends.
    template <class T>
    void Lock(const T& locker)
    {
        Lock(locker, TypeName<T>());
    }
    void Lock(const Object& locker, std::string_view name);
    // Harmless for an object that holds no lock.
    void Unlock(const Object& locker);
    void ForceUnlock();
    bool IsLocked() const;

    // Who holds the lock, and for how many frames: "ShopDialog (12 frames)".
    std::vector<std::string> DescribeLockers() const;

    // Raised in every frame in which a finger is down, even while touches are blocked.
    Event<> OnTouchEvent;

    // Holds the lock until the end of the block, even when an exception ends it.
    class Hold : public Object
    {
    public:
        explicit Hold(InputController& input, std::string_view name = "Hold") : _input(input)
        {
            input.Lock(*this, name);
        }
        ~Hold() override
        {
            if (_input)
                _input->Unlock(*this);
        }

    private:
        Ref<InputController> _input;
    };

private:
    friend class PointerInput;

    struct Locker
    {
        Ref<const Object> Owner;
        std::string Name;
        int Frames = 0;
    };
    void CountFrame();

    std::vector<Locker> _lockers;
};
