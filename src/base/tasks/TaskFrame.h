#pragma once

#include <coroutine>

class Object;

// The running body of a task. It is destroyed together with the object whose method it is: its local variables are
// destructed, but no code after the current wait runs.
class TaskFrame
{
public:
    TaskFrame() = default;
    TaskFrame(const TaskFrame&) = delete;
    ~TaskFrame();

    // Ends the body: now, or at its next wait when it is running.
    void Abandon();

    bool IsAbandoned() const { return _isAbandoned; }

    // Continues after the wait.
    void Resume();

    // Called when the body begins to wait. If the body was abandoned before, this destroys it and this frame with it.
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
