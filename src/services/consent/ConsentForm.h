#pragma once

#include "base/tasks/Task.h"

#include <optional>

enum class ConsentAnswer
{
    NotRequired,
    Given,
    Refused
};

// Asks the player for consent where the law wants it. It always answers, also when the player closes the form.
class IConsentForm
{
public:
    virtual ~IConsentForm() = default;
    virtual Task<ConsentAnswer> Request() = 0;
    // Whether the player has agreed, as the form has stored it; nothing before any answer.
    virtual std::optional<bool> StoredAnswer() const = 0;
};

// Asks for the right to show notifications.
class INotificationPermission
{
public:
    virtual ~INotificationPermission() = default;
    // True when it was granted, now or before.
    virtual Task<bool> Request() = 0;
};
