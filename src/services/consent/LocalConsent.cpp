#include "services/consent/LocalConsent.h"

#include "engine/frame/Wait.h"

#include <stdexcept>

Task<> PlayedQuestion::WaitForPlayer()
{
    co_await Wait::NextFrame();
    if (Delay > 0)
        co_await Wait::RealSeconds(Delay);
    if (IsBroken)
        throw std::runtime_error("the system cannot ask the player");
}

Task<bool> LocalNotificationPermission::Request()
{
    co_await WaitForPlayer();
    co_return IsGranted;
}
