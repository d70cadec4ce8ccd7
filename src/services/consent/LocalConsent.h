#pragma once

#include "base/objects/Object.h"
#include "services/consent/ConsentForm.h"

// Questions of the system as tests and journeys play them: nothing is shown, and the answer comes in the next frame.
class PlayedQuestion : public Object
{
public:
    // Seconds until the player answers.
    double Delay = 0;
    // The system fails instead.
    bool IsBroken = false;

protected:
    Task<> WaitForPlayer();
};

class LocalNotificationPermission : public PlayedQuestion, public INotificationPermission
{
public:
    bool IsGranted = true;
    Task<bool> Request() override;
};
