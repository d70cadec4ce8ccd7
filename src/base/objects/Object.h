#pragma once

class TaskFrame;

// What a Ref keeps of an object: it tells whether the object is still there, and goes with its last holder.
struct ObjectLink
{
    bool IsGone = false;
    int Holders = 1;

    void Release()
    {
        if (--Holders == 0)
            delete this;
    }
};

// Whatever a Ref can point to and whatever owns events, tweens and tasks: they fall silent with it.
class Object
{
public:
    Object() = default;
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;
    virtual ~Object();

    // Empties every reference and ends every task of this object; its memory may be freed later.
    void Retire();
    bool IsRetired() const { return _isRetired; }

private:
    friend class TaskFrame;
    template <class T>
    friend class Ref;

    ObjectLink* Link() const;

    mutable ObjectLink* _link = nullptr;
    TaskFrame* _firstTask = nullptr;
    bool _isRetired = false;
};
