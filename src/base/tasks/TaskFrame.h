#pragma once

#include <coroutine>

class Object;

// The running body of a task. It belongs to the object whose method it is and is destroyed with it:
// destructors run, nothing behind the wait does.
class TaskFrame
{
public:
    TaskFrame() = default;
    TaskFrame(const TaskFrame&) = delete;
    ~TaskFrame();

    // Ends the body: now, or at its next wait when it is running.
    void Abandon();

    bool IsAbandoned() const { return _isAbandoned; }

    // Goes on behind the wait.
    void Resume();

    // Called when the body begins to wait. When it was abandoned meanwhile, its memory is gone then.
    void Pause();

    void SetHandle(std::coroutine_handle<> handle) { _handle = handle; }
    void SetOwner(const Object& owner);

private:
    void LeaveOwner();

    std::coroutine_handle<> _handle;
    Object* _owner = nullptr;
    TaskFrame* _previous = nullptr;
    TaskFrame* _next = nullptr;
    bool _isRunning = true;
    bool _isAbandoned = false;
};
