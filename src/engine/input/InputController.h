#pragma once

#include "base/container/TypeId.h"
#include "base/events/Event.h"

#include <string>
#include <string_view>
#include <vector>

// Blocks all touches while at least one object wants it so: animations that must not be interrupted hold the lock.
// A change made by a listener of a touch counts from the next frame on.
class InputController : public Object
{
public:
    // The same locker counts once. When it dies, its lock goes with it.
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

    // In every frame in which a finger is down, also under the lock.
    Event<> OnTouchEvent;

    // Locks from here to the end of the block, however it ends.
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
