#pragma once

#include "base/objects/Object.h"
#include "base/tasks/Task.h"

#include <string_view>

constexpr std::string_view ATTTag = "[ATT]";

// What the game shows before and after the system asks whether it may track the player across apps.
class IATTPrePostDialogsProvider
{
public:
    virtual ~IATTPrePostDialogsProvider() = default;
    virtual Task<> ShowPre() = 0;
    virtual Task<> ShowPost() = 0;
};

// Makes the system ask whether the game may track the player across apps. True when the player agrees.
class IATTProvider
{
public:
    virtual ~IATTProvider() = default;
    virtual Task<bool> RequestATT(IATTPrePostDialogsProvider& dialogs, bool isConsentRequired) = 0;
};

// For platforms on which the system does not ask.
class AndroidATTProvider : public Object, public IATTProvider
{
public:
    Task<bool> RequestATT(IATTPrePostDialogsProvider&, bool) override { return Task<bool>::From(true); }
};
