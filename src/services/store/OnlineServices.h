#pragma once

#include "base/tasks/Task.h"

#include <string>

// The platform's services, which must run before anything can be sold.
class IOnlineServices
{
public:
    virtual ~IOnlineServices() = default;
    // Fails when the platform refuses.
    virtual Task<> Start(std::string environment) = 0;
};

// Is ready in the next frame.
class LocalOnlineServices : public Object, public IOnlineServices
{
public:
    Task<> Start(std::string environment) override;
};
