#pragma once

#include "base/objects/Object.h"
#include "services/consent/ConsentForm.h"

// Answers in the next frame, without showing anything.
class LocalConsentForm : public Object, public IConsentForm
{
public:
    ConsentAnswer Answer = ConsentAnswer::NotRequired;
    Task<ConsentAnswer> Request() override;
};

class LocalNotificationPermission : public Object, public INotificationPermission
{
public:
    bool IsGranted = true;
    Task<bool> Request() override;
};
