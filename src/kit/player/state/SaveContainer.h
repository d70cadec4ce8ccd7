#pragma once

#include "base/container/Container.h"

#include <vector>

class ISavableContainer
{
public:
    virtual ~ISavableContainer() = default;
    virtual void Save() = 0;
};

// Writes all changed state containers once, at the end of the frame or when the player leaves the game.
class SaveContainer : public Object, public ILateTickable
{
public:
    void Register(ISavableContainer& container) { _containers.push_back(&container); }
    void SetDirty() { _isDirty = true; }
    void LateTick() override;

private:
    std::vector<ISavableContainer*> _containers;
    bool _isDirty = false;
};
