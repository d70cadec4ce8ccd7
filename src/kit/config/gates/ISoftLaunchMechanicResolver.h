#pragma once

#include "base/objects/Object.h"
#include "kit/config/gates/SoftLaunchMechanicType.h"

// A mechanic that has something to start or stop when its gate opens or closes.
class ISoftLaunchMechanicResolver
{
public:
    virtual ~ISoftLaunchMechanicResolver() = default;

    virtual SoftLaunchMechanicType MechanicType() const = 0;
    virtual bool IsEnabled() const = 0;
    // Called for every newer document, with whether it opens the gate.
    virtual void Initialize(bool isEnabled) = 0;
    // One of these two is called when the gate can no longer change in this run.
    virtual void EnableMechanic() = 0;
    virtual void DisableMechanic() = 0;
};

// A mechanic that only remembers whether its gate is open.
template <SoftLaunchMechanicType Type>
class MechanicGate : public Object, public ISoftLaunchMechanicResolver
{
public:
    SoftLaunchMechanicType MechanicType() const override { return Type; }
    bool IsEnabled() const override { return _isEnabled; }
    void Initialize(bool isEnabled) override { _isEnabled = isEnabled; }
    void EnableMechanic() override {}
    void DisableMechanic() override {}

private:
    bool _isEnabled = false;
};
