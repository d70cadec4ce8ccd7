#pragma once

// Gives part of a screen its look for one bonus rule, or for days without any. Enter begins that look, Exit ends it.
class IEventStateView
{
public:
    virtual ~IEventStateView() = default;
    virtual void Enter() = 0;
    virtual void Exit() = 0;
};
