#include "base/objects/Object.h"

#include "base/tasks/TaskFrame.h"

Object::~Object()
{
    Retire();
    if (_link)
        _link->Release();
}

void Object::Retire()
{
    if (_isRetired)
        return;
    _isRetired = true;
    if (_link)
        _link->IsGone = true;
    while (_firstTask)
        _firstTask->Abandon();
}

ObjectLink* Object::Link() const
{
    if (!_link)
        _link = new ObjectLink{_isRetired};
    return _link;
}
