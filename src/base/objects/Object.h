#pragma once

class TaskFrame;

// Shared by an object and its Refs: tells whether the object still exists. Whoever releases it last deletes it.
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

// The base of everything that a Ref can point to, or that owns listeners, tweens and tasks: these end with the object.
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
