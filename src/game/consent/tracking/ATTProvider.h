#pragma once

#include "base/objects/Object.h"
#include "base/tasks/Task.h"

#include <string_view>

constexpr std::string_view ATTTag = "[ATT]";

// What the game shows before and after the system asks whether it may follow the player to other games.
class IATTPrePostDialogsProvider
{
public:
    virtual ~IATTPrePostDialogsProvider() = default;
    virtual Task<> ShowPre() = 0;
    virtual Task<> ShowPost() = 0;
};

// Asks that question. True when the player agrees.
class IATTProvider
{
public:
    virtual ~IATTProvider() = default;
    virtual Task<bool> RequestATT(IATTPrePostDialogsProvider& dialogs, bool isConsentRequired) = 0;
};

// This platform has no such question.
class AndroidATTProvider : public Object, public IATTProvider
{
public:
    Task<bool> RequestATT(IATTPrePostDialogsProvider&, bool) override { return Task<bool>::From(true); }
};
