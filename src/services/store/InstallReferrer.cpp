#include "services/store/InstallReferrer.h"

#include "engine/frame/Wait.h"
#include "services/device/BuildSettings.h"

std::optional<std::string> LocalInstallReferrer::GetInstallReferrer()
{
    return _settings.InstallReferrer;
}

Task<> LocalInstallReferrer::FinishSetup(Listener listener)
{
    co_await Wait::NextFrame();
    listener.OnSetupFinished(Ok);
}
