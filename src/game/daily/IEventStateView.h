#pragma once

// Looks different while the bonus rule of a day holds.
class IEventStateView
{
public:
    virtual ~IEventStateView() = default;
    virtual void Enter() = 0;
    virtual void Exit() = 0;
};
