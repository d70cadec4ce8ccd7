#include "base/tasks/TaskFrame.h"

#include "base/objects/Object.h"

TaskFrame::~TaskFrame()
{
    LeaveOwner();
}

void TaskFrame::Abandon()
{
    LeaveOwner();
    if (_isRunning)
        _isAbandoned = true;
    else
        _handle.destroy();
}

void TaskFrame::Resume()
{
    // While an object is being destroyed, one of its tasks may end the wait of another, which must not continue either.
    if (_owner && _owner->IsRetired())
        return _handle.destroy();
    _isRunning = true;
    _handle.resume();
}

void TaskFrame::Pause()
{
    _isRunning = false;
    if (_isAbandoned)
        _handle.destroy();
}

void TaskFrame::SetOwner(const Object& owner)
{
    _owner = const_cast<Object*>(&owner);
    if (_owner->IsRetired())
    {
        _owner = nullptr;
        _isAbandoned = true;
        return;
    }
    _next = _owner->_firstTask;
    if (_next)
        _next->_previous = this;
    _owner->_firstTask = this;
}

void TaskFrame::LeaveOwner()
{
    if (!_owner)
        return;
    if (_previous)
        _previous->_next = _next;
    else
        _owner->_firstTask = _next;
    if (_next)
        _next->_previous = _previous;
    _owner = nullptr;
    _previous = _next = nullptr;
}
